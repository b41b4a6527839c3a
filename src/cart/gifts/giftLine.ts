import type { CartProduct } from '../types';
import type { RangedGift } from './types';

/** The cart's line of this gift; nothing while the guest hasn't taken it. */
export const giftLineOf = (
  lines: readonly CartProduct[],
  { GiftProductID }: RangedGift,
): CartProduct | undefined => lines.find(({ ProductID, Removed }) => ProductID === GiftProductID && !Removed);
