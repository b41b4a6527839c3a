import type { MapPoint } from '../layout';

/** A place on the flat map of the world, which is one unit wide and high; y grows to the south. */
export interface Place {
  x: number;
  y: number;
}

/** South-west and north-east corner. */
export type Bounds = readonly [MapPoint, MapPoint];

/** Width of the world in pixels. */
export const worldSize = (zoom: number): number => 256 * 2 ** zoom;

export function placeOf([latitude, longitude]: MapPoint): Place {
  const sine = Math.sin((latitude * Math.PI) / 180);
  return { x: longitude / 360 + 0.5, y: 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI) };
}

export function pointAt({ x, y }: Place): MapPoint {
  return [(Math.atan(Math.sinh((0.5 - y) * 2 * Math.PI)) * 180) / Math.PI, (x - 0.5) * 360];
}

export function boundsOf(points: readonly MapPoint[]): Bounds | null {
  if (points.length === 0) return null;
  const latitudes = points.map(([latitude]) => latitude);
  const longitudes = points.map(([, longitude]) => longitude);
  return [
    [Math.min(...latitudes), Math.min(...longitudes)],
    [Math.max(...latitudes), Math.max(...longitudes)],
  ];
}
