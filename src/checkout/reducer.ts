import type { AppAction } from '../store/types';
import type { OrderState } from './types';

const initialState: OrderState = {
  diff: null,
  averageDelayMessage: '',
  callbackState: false,
  callbackStateChanging: false,
  orderPointsAccrual: null,
};

export function order(state = initialState, action: AppAction): OrderState {
  switch (action.type) {
    case 'USER_TIME_DIFF_SUCCESS':
      return { ...state, diff: action.diff };
    case 'CHANGE_AVERAGE_DELAY_MESSAGE':
      return { ...state, averageDelayMessage: action.payload ?? '' };
    case 'ADD_LAST_ORDER_INFO':
      return { ...state, lastOrderInfo: action.payload };
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
