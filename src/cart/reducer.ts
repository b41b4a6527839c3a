import type { AppAction } from '../store/types';
import type { CartState } from './types';

const initialState: CartState = {
  addInProgress: [],
  hiddenMessages: [],
  cartIsFocused: false,
  postPromoSuccess: false,
  postPromoError: false,
  postPromoErrorMessage: '',
};

/** Ends one add. The same product may be on its way more than once. */
function withoutAdd(state: CartState, productId: string): CartState {
  const position = state.addInProgress.indexOf(productId);
  return { ...state, addInProgress: state.addInProgress.filter((_, index) => index !== position) };
}

export function cart(state = initialState, action: AppAction): CartState {
  switch (action.type) {
    case 'ADD_PRODUCT_TO_CART_START':
      return { ...state, addInProgress: [...state.addInProgress, action.productId] };
    case 'ADD_PRODUCT_TO_CART_SUCCESS':
      return withoutAdd(state, action.productOptions.productId);
    // What the guest has agreed to is still the same add.
    case 'ADD_PRODUCT_TO_CART_ERROR':
    case 'CONFIRM_ADD_TO_CART_SUCCESS':
    case 'CONFIRM_ADD_TO_CART_ERROR':
      return withoutAdd(state, action.productId);

    case 'HIDE_CART_MESSAGE':
      return { ...state, hiddenMessages: [...state.hiddenMessages, action.message] };
    case 'SHOW_ALL_CART_MESSAGES':
      return { ...state, hiddenMessages: [] };
    case 'FETCH_CLIENT_STATE_SUCCESS': {
      // What stands first among the plain messages is what the guest has to know now.
      const [urgent] = action.payload.Messages ?? [];
      return urgent !== undefined && state.hiddenMessages.includes(urgent)
        ? { ...state, hiddenMessages: state.hiddenMessages.filter((text) => text !== urgent) }
        : state;
    }

    case 'FETCH_CLIENT_STATE_ERROR':
      return { ...state, error: action.payload };
    case 'SET_CART_SCREEN_FOCUS_CHANGED':
      return { ...state, cartIsFocused: action.payload };

    case 'POST_PROMO_CODE_SUCCESS':
      return { ...state, postPromoSuccess: true };
    case 'POST_PROMO_CODE_ERROR':
      return { ...state, postPromoError: true, postPromoErrorMessage: action.error };
    case 'REMOVE_PROMO_CODE_ERROR':
      return { ...state, postPromoError: false, postPromoErrorMessage: '' };
    case 'REMOVE_PROMO_POST_RESULT':
      return { ...state, postPromoSuccess: false, postPromoError: false, postPromoErrorMessage: '' };

    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
