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
    // Shown at once; the server's answer only ends the waiting.
    case 'CHANGE_CALLBACK_STATE_START':
      return { ...state, callbackState: action.payload, callbackStateChanging: true };
    case 'CHANGE_CALLBACK_STATE_SUCCESS':
      return { ...state, callbackState: action.payload, callbackStateChanging: false };
    case 'CHANGE_CALLBACK_STATE_ERROR':
      return { ...state, callbackStateChanging: false };
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
