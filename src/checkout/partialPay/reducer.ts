import type { AppAction } from '../../store/types';
import type { PartialPayState } from './types';

const initialState: PartialPayState = {
  message: '',
  enabled: false,
  maxBoundary: 0,
  totalPoints: 0,
  allowed: false,
  balanceInitialized: false,
  cartState: {},
};

export function partialPayReducer(state = initialState, action: AppAction): PartialPayState {
  switch (action.type) {
    case 'BONUS_SYSTEM_SET_INFO':
      return { ...state, ...action.payload };
    case 'SET_PARTIAL_PAY_CART_STATE':
      return { ...state, cartState: action.payload };
    default:
      return state;
  }
}
