import { toHundredths } from '../../core/money';
import type { CartProduct } from '../types';
import type { AdditionalProduct } from './types';

type Extra = Pick<AdditionalProduct, 'FreeCount'> & { Product: Pick<AdditionalProduct['Product'], 'Price'> };

/** What so many pieces cost: the first ones are free. While there is none, what one would cost. */
export const getPrice = ({ FreeCount, Product }: Extra, count: number): number =>
  toHundredths(Math.max(0, Math.max(1, count) - FreeCount) * Product.Price);

/** What they would cost if none were. */
export const getOldPrice = ({ Product }: Extra, count: number): number => toHundredths(count * Product.Price);

export const piecesOf = (lines: readonly Pick<CartProduct, 'Count'>[]): number =>
  lines.reduce((sum, { Count }) => sum + Count, 0);

/**
 * How the cart gets to `wanted` pieces of an extra that stands on these lines. The first line takes the change; where
 * it holds too few to give away, the next one takes the rest.
 */
export function countChanges<Line extends Pick<CartProduct, 'Count'>>(
  lines: readonly Line[],
  wanted: number,
): { line: Line; count: number }[] {
  const [line, ...others] = lines;
  if (!line) return [];
  const count = wanted - piecesOf(others);
  if (count < 0) return [{ line, count: 0 }, ...countChanges(others, wanted)];
  return count === line.Count ? [] : [{ line, count }];
}
