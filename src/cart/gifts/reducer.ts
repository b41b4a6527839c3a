import type { AppAction } from '../../store/types';
import { keepUnchanged } from '../clientState/keepUnchanged';
import type { GiftsState } from './types';

const initialState: GiftsState = {
  gifts: [],
  giftsDisabled: true,
  showRangeGiftsSelect: false,
  addGiftInProgress: false,
};

export function giftReducer(state = initialState, action: AppAction): GiftsState {
  switch (action.type) {
    case 'FETCH_GIFT_SUCCESS':
      if (action.giftsDisabled) return { ...state, giftsDisabled: true };
      return {
        ...state,
        // Every change of the cart brings the list again, nearly always the same.
        gifts: keepUnchanged(state.gifts, action.gifts),
        giftsDisabled: false,
      };
    case 'SHOW_GIFT_SELECT':
      return { ...state, showRangeGiftsSelect: true };
    case 'HIDE_GIFT_SELECT':
      return { ...state, showRangeGiftsSelect: false };
    case 'ADD_GIFT_TO_CART_START':
      return { ...state, addGiftInProgress: true };
    case 'ADD_GIFT_TO_CART_SUCCESS':
    case 'ADD_GIFT_TO_CART_ERROR':
      return { ...state, addGiftInProgress: false };
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
