import type { AppAction } from '../../store/types';
import type { MenuDiscountState } from './types';

const initialState: MenuDiscountState = {};

export function menuDiscount(state = initialState, action: AppAction): MenuDiscountState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
