import type { AppAction } from '../../store/types';
import type { OptionalService } from '../types';
import { keepUnchanged } from './keepUnchanged';
import type { ClientStateSlice } from './types';

const initialState: ClientStateSlice = { loading: true, fetchError: false };

/** Shows a guest's choice at once; the next answer of the server replaces it. */
const switched = (service: OptionalService | undefined, active: boolean): OptionalService => ({
  Cost: 0,
  ...service,
  Active: active,
});

export function clientState(state = initialState, action: AppAction): ClientStateSlice {
  switch (action.type) {
    case 'FETCH_CLIENT_STATE_START':
      return { ...state, loading: true };
    case 'FETCH_CLIENT_STATE_SUCCESS':
      // Replaces: what the server no longer sends is gone.
      return {
        serverSelfServiceTerminalError: state.serverSelfServiceTerminalError,
        ...keepUnchanged(state, action.payload),
        ...(action.isTypeOld && { OrderType: state.OrderType }),
        loading: false,
        fetchError: false,
      };
    case 'FETCH_CLIENT_STATE_ERROR':
      return { ...state, loading: false, fetchError: true };
    case 'PRE_CHANGE_ORDER_TYPE':
      return { ...state, OrderType: action.payload };
    case 'UPDATE_ORDER_DATA_LOCAL':
      return { ...state, StateOrderData: { ...action.payload } };
    case 'CHANGE_RECEIPT_RECIPIENT':
      return { ...state, StateOrderData: { ...state.StateOrderData, ReceiptRecipient: action.payload } };
    case 'TOGGLE_SERVICE_FEE_ACTIVE_START':
    case 'TOGGLE_SERVICE_FEE_ACTIVE_ERROR':
      return { ...state, ServiceFee: switched(state.ServiceFee, action.payload) };
    case 'TOGGLE_PRIORITY_SERVICE_ACTIVE_START':
    case 'TOGGLE_PRIORITY_SERVICE_ACTIVE_ERROR':
      return { ...state, PriorityService: switched(state.PriorityService, action.payload) };
    case 'SET_SELF_SERVICE_TERMINAL_SERVER_ERROR':
      return { ...state, serverSelfServiceTerminalError: action.payload };
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
