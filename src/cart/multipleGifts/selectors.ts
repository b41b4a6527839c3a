import { createSelector } from 'reselect';
import { byId } from '../../menu/byId';
import { productsSelector } from '../../menu/selectors';
import type { StoredProduct } from '../../menu/types';
import type { RootState } from '../../store/types';
import type { MultipleGift } from './types';

export const isGiftsEnabled = (state: RootState): boolean => state.multipleGifts.enabled;

export const giftsSelector = (state: RootState): readonly MultipleGift[] | null => state.multipleGifts.gifts;

export const selectedGiftIdSelector = (state: RootState): string | undefined =>
  state.multipleGifts.selectedId;

export const isGiftsLoadingSelector = (state: RootState): boolean => state.multipleGifts.loading;

/** The gifts that the menu knows. */
export const giftProductsSelector = createSelector(
  [giftsSelector, productsSelector],
  (gifts, products): readonly StoredProduct[] =>
    (gifts ?? []).flatMap(({ GiftProductID }) => byId(products, GiftProductID) ?? []),
);
