/*
 * Serves a maps script and a geocoder to pages, both behind the same key check. The script is
 * bundled on the first request that passes the check and then kept in memory. A geocoder question
 * is first read as a coordinate pair, and whatever fails to parse as one is looked up as text.
 * Matches are then filtered and paged before they are wrapped for the reply.
 */
import path from 'node:path';
import { buildSync } from 'esbuild';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { MAPS_KEY } from '../data/restaurants';
import { splitUrl } from '../observing';
import { type Bounds, isInside, placesAt, placesCalled } from './geocoder';
import type { MapPoint } from './layout';

/**
 * A parameter given twice keeps its last value, since later entries overwrite earlier ones.
 */
const paramsOf = (request: FastifyRequest) =>
  Object.fromEntries(new URLSearchParams(splitUrl(request.url)[1])) as Record<string, string | undefined>;

let script: string | undefined;

/** The library in one script for any browser that the application runs in. */
function library(): string {
  // The build is synchronous, so the first request holds up the process. If it throws, nothing is
  // stored and the next request builds again.
  script ??= buildSync({
    entryPoints: [path.join(__dirname, 'library/ymaps.ts')],
    bundle: true,
    minify: true,
    write: false,
    target: 'es2020',
    logLevel: 'error',
  }).outputFiles[0]?.text;
  return script ?? '';
}

/** "40.2196,55.4158", the longitude first. */
function pointIn(text: string): MapPoint | undefined {
  // Number('') is 0, so a blank part becomes NaN here; otherwise "40.2," would pass as latitude 0.
  const [longitude, latitude] = text
    .split(',')
    .map((part) => (part.trim() === '' ? Number.NaN : Number(part)));
  return text.split(',').length === 2 && Number.isFinite(latitude) && Number.isFinite(longitude)
    ? [latitude as number, longitude as number]
    : undefined;
}

/**
 * Two corners joined by "~"; a missing or malformed corner gives undefined, which the geocoder
 * route takes as no limit.
 */
function boundsIn(text = ''): Bounds | undefined {
  const [southWest, northEast] = text.split('~').map(pointIn);
  return southWest && northEast ? [southWest, northEast] : undefined;
}

const refuseKey = (reply: FastifyReply) =>
  reply.code(403).send({ statusCode: 403, error: 'Forbidden', message: 'Invalid api key' });

/** The maps service that restaurants rent: the library of the maps, and the geocoder. */
export function addMaps(app: FastifyInstance): void {
  app.get('/2.1/', (request, reply) => {
    if (paramsOf(request).apikey !== MAPS_KEY) return refuseKey(reply);
    return reply.type('text/javascript; charset=utf-8').send(library());
  });

  app.get('/1.x/', (request, reply) => {
    const { apikey, geocode = '', bbox, rspn, kind, results = '10', skip = '0' } = paramsOf(request);
    if (apikey !== MAPS_KEY) return refuseKey(reply);
    const point = pointIn(geocode);
    const bounds = rspn === '1' ? boundsIn(bbox) : undefined;
    // With skip=10 and results=5 the slice below keeps matches 10 to 14, counted after both
    // filters.
    const found = (point ? placesAt(point) : placesCalled(geocode))
      // Questions by text get all kinds, whichever was asked for.
      .filter((place) => !point || !kind || place.metaDataProperty.GeocoderMetaData.kind === kind)
      .filter((place) => !bounds || isInside(place, bounds))
      .slice(Number(skip), Number(skip) + Number(results));
    const featureMember = found.map((GeoObject) => ({ GeoObject }));
    return reply.send({ response: { GeoObjectCollection: { featureMember } } });
  });
}
