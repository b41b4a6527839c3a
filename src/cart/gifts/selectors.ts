import type { RootState } from '../../store/types';

/** The restaurant gives nothing for the order's sum, or hasn't said yet. */
export const isGiftsRangeDisabledSelector = (state: RootState): boolean => state.gifts.giftsDisabled;
