import { logError } from '../core/logging';
import { messageOf } from '../core/outsideData';
import type { Cart, CartProduct } from './types';

/** Any difference counts, in whatever field of whatever line. */
export const isCartProductsCountChanged = (previous: Cart | undefined, next: Cart | undefined): boolean =>
  // Both come from the same server, which writes the fields of its records in one order.
  JSON.stringify(previous?.Content) !== JSON.stringify(next?.Content);

/**
 * The paid lines that changed between two carts. Their counts hold the change: negative for what was removed.
 * While lines disappear, changed counts of those that stay are not reported.
 */
export function getCartProductsDiff(previous: Cart | undefined, next: Cart | undefined): CartProduct[] {
  const before = previous?.Content ?? [];
  const after = next?.Content ?? [];
  const changes: CartProduct[] = [];
  try {
    if (after.length < before.length) {
      for (const line of before) {
        if (isPaid(line) && !after.some(({ ID }) => ID === line.ID)) changes.push(negated(line));
      }
      return changes;
    }
    for (const line of after) {
      if (!isPaid(line)) continue;
      const [old, another] = before.filter(({ ID }) => ID === line.ID);
      if (!old) changes.push(line);
      else if (!another && old.Count !== line.Count && old.RealCount !== line.RealCount) {
        const RealCount = line.RealCount - old.RealCount;
        changes.push({ ...line, Count: line.Count - old.Count, RealCount });
      }
    }
  } catch (error) {
    logError('getCartProductsDiff error', messageOf(error));
  }
  return changes;
}

const isPaid = ({ Free, FullPrice }: CartProduct) => !Free && FullPrice > 0;

/** Turns what was removed into a count of its own, and back. */
export const negated = (line: CartProduct): CartProduct => ({
  ...line,
  Count: -line.Count,
  RealCount: -line.RealCount,
});
