import path from 'node:path';
import type { FastifyInstance, FastifyRequest } from 'fastify';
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

/** Files that the restaurant has uploaded: pictures, and the map of its delivery zones. */
export function addMedia(app: FastifyInstance, restaurant: DemoRestaurant): void {
  const fileOf = (request: FastifyRequest) => (request.params as { '*': string })['*'];

  app.get(`/upload/:organization/file_manager/${restaurant.Alias}/kml/map.kml`, (_request, reply) =>
    reply.type('application/vnd.google-earth.kml+xml; charset=utf-8').send(zones(restaurant)),
  );
  // Pictures are asked for at the size of the screen; the demo sends them as they are.
  for (const url of ['/upload/*', '/upload/scale/:width/:height/:type/*']) {
    app.get(url, (request, reply) => reply.sendFile(fileOf(request), uploads, { maxAge: '1h' }));
  }
}
