import path from 'node:path';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { restaurantInfoOf } from './data/geography';
import type { DemoRestaurant } from './data/restaurants';
import { escapeMarkup } from './markup';

export const uploads = path.join(__dirname, 'upload');

/** Delivery zones for the map; KML writes the longitude first. */
function zones(restaurant: DemoRestaurant): string {
  const districts = restaurantInfoOf(restaurant.ID).DeliveryTargets.flatMap((city) => city.DistrictsPrices);
  const placemarks = districts.map(({ Title, PolygonConfiguration }) => {
    const outline = PolygonConfiguration?.Coordinates[0] ?? [];
    const ring = [...outline, ...outline.slice(0, 1)].map(
      ([latitude, longitude]) => `${longitude},${latitude}`,
    );
    return `<Placemark><name>${escapeMarkup(Title)}</name><description>${escapeMarkup(Title)}</description>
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
