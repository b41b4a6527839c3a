declare module 'point-in-polygon' {
  type Point = readonly [number, number];

  export default function isInPolygon(point: Point, outline: readonly Point[]): boolean;
}
