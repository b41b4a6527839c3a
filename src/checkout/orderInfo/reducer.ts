import type { AppAction } from '../../store/types';
import type { OrderInfoState } from './types';

const initialState: OrderInfoState = { showOrderInfoLoader: false, orderProducts: null };

export function orderInfo(state = initialState, action: AppAction): OrderInfoState {
  switch (action.type) {
    case 'CHANGE_ORDER_INFO_BUTTON_LOADER_STATE':
      return { ...state, showOrderInfoLoader: action.payload };
    case 'SET_ORDER_PRODUCTS':
      return { ...state, orderProducts: action.payload };
    case 'RESET_ORDER_INFO':
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
