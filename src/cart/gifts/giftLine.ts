import type { CartProduct } from '../types';
import type { RangedGift } from './types';

/** Only what costs nothing can be a gift: the restaurant may also sell the same dish. */
export const isGiven = ({ Price, Removed }: CartProduct): boolean => !Removed && Price.WithDiscount <= 0;

/** The cart's line of this gift; nothing while the guest hasn't taken it. */
export const giftLineOf = (
  lines: readonly CartProduct[],
  { GiftProductID }: RangedGift,
): CartProduct | undefined => lines.find((line) => line.ProductID === GiftProductID && isGiven(line));
