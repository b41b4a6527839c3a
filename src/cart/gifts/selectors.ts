import { createSelector } from 'reselect';
import type { RootState } from '../../store/types';
import { clientStateSelector } from '../clientState/selectors';
import { cartTotalPriceWithDiscountSelector } from '../selectors';
import type { GiftRange, RangedGift } from './types';

/** The restaurant gives nothing for the order's sum, or hasn't said yet. */
export const isGiftsRangeDisabledSelector = (state: RootState): boolean => state.gifts.giftsDisabled;

export const isShowGiftsRangeModalSelector = (state: RootState): boolean => state.gifts.showRangeGiftsSelect;

export const isGiftBeingAddedSelector = (state: RootState): boolean => state.gifts.addGiftInProgress;

/** By rising sums. */
export const giftsRangeSelector = (state: RootState): readonly GiftRange[] => state.gifts.gifts;

export const giftsProductsArraySelector = createSelector(
  [giftsRangeSelector],
  (ranges): readonly RangedGift[] => ranges.flatMap(({ gifts }) => gifts),
);

/** The part of the cart that earns gifts. */
export function rangedGiftsTotalPriceSelector(state: RootState): number {
  const counted = clientStateSelector(state).Cart?.ToPayWithMoneyWithoutExcludedItems ?? -1;
  return counted >= 0 ? counted : (cartTotalPriceWithDiscountSelector(state) ?? 0);
}
