import { toHundredths } from '../../core/money';
import type { GiftRange, RangedGift } from './types';

/** The gifts by the sums that they come with, which rise. */
export function groupBySum(gifts: readonly RangedGift[]): readonly GiftRange[] {
  const sums = [...new Set(gifts.map(({ AvailableFromCartSum }) => AvailableFromCartSum))];
  return sums
    .sort((one, other) => one - other)
    .map((sum) => ({
      sum,
      gifts: gifts.filter(({ AvailableFromCartSum }) => AvailableFromCartSum === sum),
    }));
}

/** What a cart of this sum lacks for the next gifts; nothing when it has earned all of them. */
export function getNeedPrice(ranges: readonly GiftRange[], cartSum: number): number | undefined {
  const next = ranges.find(({ sum }) => sum > cartSum);
  return next && toHundredths(next.sum - cartSum);
}
