/** Green and blue of the scale's colours, from left to right. All of them have the whole red. */
const STOPS = [
  [243, 203],
  [181, 0],
  [146, 0],
  [80, 90],
] as const;

const END = 3;

const stopAt = (place: number) => STOPS[place] ?? STOPS[END];

const colorOf = (greenAndBlue: readonly number[]) => `rgb(255, ${greenAndBlue.join(', ')})`;

export const SCALE_COLORS = [
  colorOf(STOPS[0]),
  colorOf(STOPS[1]),
  colorOf(STOPS[2]),
  colorOf(STOPS[3]),
] as const;

/** How far along the scale a sum stands, from 0 to 1. Sums beyond its end stand there. */
export const shareOfScale = (sum: number, lastSum: number): number =>
  sum >= lastSum ? 1 : Math.max(0, sum / lastSum);

/** The scale's colour at the mark of a sum, mixed in steps of a tenth. */
export function getMarkColor(sum: number, lastSum: number): string {
  const place = sum >= lastSum ? END : (sum * END) / lastSum;
  const left = stopAt(Math.floor(place));
  const right = stopAt(Math.floor(place) + 1);
  const share = Math.round((place % 1) * 10) / 10;
  const mix = (from: number, to: number) => Math.round(from + (to - from) * share);
  return colorOf([mix(left[0], right[0]), mix(left[1], right[1])]);
}
