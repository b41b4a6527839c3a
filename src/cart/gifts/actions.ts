import type { AppAction } from '../../store/types';
import type { GiftRange } from './types';

type GiftsAction =
  | { type: 'FETCH_GIFT_START' }
  | {
      type: 'FETCH_GIFT_SUCCESS';
      gifts: readonly GiftRange[];
      /** Gives nothing at present, whatever the list says. */
      giftsDisabled: boolean;
    }
  | { type: 'FETCH_GIFT_ERROR' }
  | { type: 'SHOW_GIFT_SELECT' }
  | { type: 'HIDE_GIFT_SELECT' }
  /** With the gift's product id. */
  | { type: 'ADD_GIFT_TO_CART_START'; payload: string }
  | { type: 'ADD_GIFT_TO_CART_SUCCESS' }
  | { type: 'ADD_GIFT_TO_CART_ERROR' }
  /** With the product id of the gift's line. */
  | { type: 'DELETE_GIFT_FROM_CART_START'; payload: string };

declare module '../../store/types' {
  interface FeatureActions {
    gifts: GiftsAction;
  }
}

/** Opens the sheet with the sums that bring gifts. */
export const showRangeGiftsSelect = (): AppAction => ({ type: 'SHOW_GIFT_SELECT' });

export const hideRangeGiftsSelect = (): AppAction => ({ type: 'HIDE_GIFT_SELECT' });
