import type { MapPoint } from '../types';

/** A latitude or longitude of 0 stands for one that isn't known. */
export const isKnownPoint = (point: MapPoint | null | undefined): point is MapPoint =>
  Boolean(point?.[0] && point[1]);

/** @param pos the geocoder's text: the longitude and the latitude, parted by a blank */
export function pointOf(pos = ''): MapPoint | undefined {
  const [longitude = 0, latitude = 0] = pos.split(' ').map(Number.parseFloat);
  const point: MapPoint = [latitude, longitude];
  return isKnownPoint(point) ? point : undefined;
}
