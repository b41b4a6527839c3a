import type { ScaledSize } from 'react-native';

/** In points. On wide screens the halves stay together in the middle. */
export const WIDEST = 640;

/** How much larger the dish in the middle of a column is, and both halves once they are joined. */
export const scales = { chosen: 1.2, joined: 1.4 } as const;

/** Part of an item's height by which a moving column must have passed its dish before the next one counts. */
const PASSED = 2 / 3;

export interface ColumnSizes {
  width: number;
  /** Of the columns. The dish in their middle is the chosen one. */
  height: number;
  itemHeight: number;
}

/** A third of the height for each dish, as long as the joined picture finds room beside the screen's edges. */
export function getColumnSizes(window: Pick<ScaledSize, 'width' | 'height'>, barHeight: number): ColumnSizes {
  const width = Math.min(window.width, WIDEST);
  const height = Math.ceil(Math.round(window.height - barHeight) / 3) * 3;
  return {
    width,
    height,
    itemHeight: Math.min(height / 3, Math.floor(width / scales.chosen / scales.joined)),
  };
}

/** The dish that counts as the one in the middle while its column moves on from another one. */
export function passedPosition(from: number, offset: number, itemHeight: number): number {
  const way = offset / itemHeight - from;
  if (Math.abs(way) <= PASSED) return from;
  return from + (way > 0 ? Math.ceil(way - PASSED) : Math.floor(way + PASSED));
}
