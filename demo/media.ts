import path from 'node:path';
import type { FastifyInstance } from 'fastify';
import sharp from 'sharp';
import { zonesOf } from './data/geography';
import type { DemoRestaurant } from './data/restaurants';
import { escapeMarkup } from './markup';

export const uploads = path.join(__dirname, 'upload');

/** KML writes the opacity first, and the colours from blue to red. */
const kmlColor = (color: string): string => `80${color.slice(5, 7)}${color.slice(3, 5)}${color.slice(1, 3)}`;

/** Delivery zones for the map; KML writes the longitude first. */
function zones(restaurant: DemoRestaurant): string {
  const placemarks = zonesOf(restaurant.ID).map(({ title, terms, color, outline }) => {
    const ring = [...outline, ...outline.slice(0, 1)].map(
      ([latitude, longitude]) => `${longitude},${latitude}`,
    );
    // The description is markup, and its signs are escaped once more to stand in the file.
    const description = escapeMarkup(terms.map(escapeMarkup).join('<br>'));
    return `<Placemark><name>${escapeMarkup(title)}</name><description>${description}</description>
<Style><PolyStyle><color>${kmlColor(color)}</color></PolyStyle></Style>
<Polygon><outerBoundaryIs><LinearRing><coordinates>${ring.join(' ')}</coordinates></LinearRing></outerBoundaryIs></Polygon></Placemark>`;
  });
  return `<?xml version="1.0" encoding="UTF-8"?>
<kml xmlns="http://www.opengis.net/kml/2.2"><Document>
${placemarks.join('\n')}
</Document></kml>`;
}

const scaled = new Map<string, Promise<Buffer>>();

/** The picture, as small as still fills that many pixels. */
function scale(file: string, width: number, height: number): Promise<Buffer> {
  const key = `${width} ${height} ${file}`;
  const ready =
    scaled.get(key) ??
    // From its own root no path leads out of a folder.
    sharp(path.join(uploads, path.join('/', file)))
      .resize(width, height, { fit: 'outside', withoutEnlargement: true })
      .toBuffer();
  scaled.set(key, ready);
  return ready;
}

/** Files that the restaurant has uploaded: pictures, and the map of its delivery zones. */
export function addMedia(app: FastifyInstance, restaurant: DemoRestaurant): void {
  app.get(`/upload/:organization/file_manager/${restaurant.Alias}/kml/map.kml`, (_request, reply) =>
    reply.type('application/vnd.google-earth.kml+xml; charset=utf-8').send(zones(restaurant)),
  );
  app.get<{ Params: { '*': string } }>('/upload/*', ({ params }, reply) =>
    reply.sendFile(params['*'], uploads, { maxAge: '1h' }),
  );
  app.get<{ Params: Record<'width' | 'height' | '*', string> }>(
    '/upload/scale/:width/:height/:type/*',
    async ({ params }, reply) => {
      const picture = await scale(params['*'], Number(params.width), Number(params.height)).catch(() => null);
      if (!picture) return reply.callNotFound();
      return reply.type('image/webp').header('Cache-Control', 'public, max-age=3600').send(picture);
    },
  );
}
