import type { AppAction } from '../store/types';
import type { CartState } from './types';

const initialState: CartState = { cartIsFocused: false };

export function cart(state = initialState, action: AppAction): CartState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
