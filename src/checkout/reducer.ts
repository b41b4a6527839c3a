import type { AppAction } from '../store/types';
import { CallbackNeededTypes, type OrderState } from './types';

const initialState: OrderState = {
  orderLoading: false,
  callbackEnabled: false,
  callbackState: false,
  callbackStateChanging: false,
  orderPointsAccrual: null,
  commentModifiers: {},
  averageDelayMessage: '',
  diff: null,
};

export function order(state = initialState, action: AppAction): OrderState {
  switch (action.type) {
    case 'ORDER_POST_STARTED':
      return { ...state, orderLoading: true };
    case 'ORDER_POST_SUCCESS':
      return { ...state, orderLoading: false, unsentForm: undefined };
    case 'ORDER_POST_ERROR':
    case 'ON_ORDER_COMPLETE_SHOWN':
    case 'ONLINE_PAYMENT_CLOSED':
    case 'DROP_ORDER_POST_RESULT':
      return { ...state, orderLoading: false };

    case 'GET_RESTAURANT_SETTINGS_SUCCESS': {
      const { CallbackNeeded, AllowDisableCallback } = action.settings;
      const isOpen = CallbackNeeded === CallbackNeededTypes.Unset;
      return {
        ...state,
        callbackState: isOpen ? null : CallbackNeeded === CallbackNeededTypes.Callback,
        callbackEnabled: AllowDisableCallback ?? false,
      };
    }
    case 'FETCH_CLIENT_STATE_SUCCESS':
      // An answer that is on its way to the server is newer than what the server says.
      return state.callbackEnabled && !state.callbackStateChanging
        ? { ...state, callbackState: action.payload.UserOrderedCallback ?? null }
        : state;
    // Shown at once; the server's answer only ends the waiting.
    case 'CHANGE_CALLBACK_STATE_START':
      return { ...state, callbackState: action.payload, callbackStateChanging: true };
    case 'CHANGE_CALLBACK_STATE_SUCCESS':
      return {
        ...state,
        callbackState: action.payload,
        callbackStateChanging: false,
        callbackEnabled: true,
      };
    // The guest goes on with his answer, which the server's readings would take from him.
    case 'CHANGE_CALLBACK_STATE_ERROR':
      return { ...state, callbackStateChanging: false, callbackEnabled: false };

    case 'SET_ORDER_POINTS_ACCRUAL':
      return state.orderPointsAccrual === action.payload
        ? state
        : { ...state, orderPointsAccrual: action.payload };
    case 'TOGGLE_COMMENT_MODIFIER': {
      const { modifierName, modifierValue } = action.payload;
      return { ...state, commentModifiers: { ...state.commentModifiers, [modifierName]: modifierValue } };
    }
    case 'CHANGE_AVERAGE_DELAY_MESSAGE':
      return { ...state, averageDelayMessage: action.payload ?? '' };
    case 'KEEP_UNSENT_ORDER_FORM':
      return { ...state, unsentForm: action.payload };
    // The next guest isn't to find the name and the phone that this one has typed, nor his order.
    case 'LOGOUT_SUCCESS':
      return { ...state, commentModifiers: {}, unsentForm: undefined, lastOrderInfo: undefined };

    case 'ADD_LAST_ORDER_INFO':
      return { ...state, lastOrderInfo: action.payload };
    case 'REMOVE_LAST_ORDER_INFO':
      return state.lastOrderInfo ? { ...state, lastOrderInfo: undefined } : state;
    case 'USER_TIME_DIFF_SUCCESS':
      return { ...state, diff: action.diff };

    case 'SHOW_RESTAURANT_LIST':
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
