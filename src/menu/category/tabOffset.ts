import { Theme } from '../../theme/Theme';

/**
 * How far the row of tabs is to be scrolled so that a tab stands in the middle of the screen.
 * Nothing as long as a tab before it, or the tab itself, hasn't been measured.
 */
export function tabOffset(
  index: number,
  widths: ReadonlyMap<number, number>,
  screenWidth: number,
): number | undefined {
  if (index === 0) return 0;
  const { padding } = Theme.sizes;
  let start = padding;
  for (let before = 0; before < index; before += 1) {
    const width = widths.get(before);
    if (width === undefined) return undefined;
    start += width + padding / 2;
  }
  const width = widths.get(index);
  return width === undefined ? undefined : Math.max(0, start + width / 2 - screenWidth / 2);
}
