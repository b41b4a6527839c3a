const channels = (hex: string) => [0, 2, 4].map((at) => Number.parseInt(hex.slice(at, at + 2), 16));

const toHex = (values: readonly number[]) =>
  values.map((value) => value.toString(16).padStart(2, '0')).join('');

/** The colour halfway between two, all as six hex digits without "#". */
export function avgColor(first: string, second: string): string {
  const other = channels(second);
  return toHex(channels(first).map((value, i) => Math.ceil((value + (other[i] ?? 0)) / 2))).toUpperCase();
}

/** A lighter shade, or a darker one for a negative amount. The amount is added to each channel (0 to 255). */
export function ldColor(color: string, amount: number): string {
  const hash = color.startsWith('#') ? '#' : '';
  const shade = channels(color.slice(hash.length)).map((value) => Math.min(255, Math.max(0, value + amount)));
  return hash + toHex(shade);
}

/** How light a colour seems, from 0 to 255. */
function lightness(color: string): number {
  const [red = 0, green = 0, blue = 0] = channels(color.replace('#', ''));
  return 0.3 * red + 0.59 * green + 0.11 * blue;
}

/** The two colours, the darker one first. */
export const byLightness = (first: string, second: string): readonly [string, string] =>
  lightness(first) > lightness(second) ? [second, first] : [first, second];
