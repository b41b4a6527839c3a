import type { ClientState, StateOrderData } from '../types';

export type ClientStateAction =
  /** The second field: the guest has chosen another order type since. */
  | { type: 'FETCH_CLIENT_STATE_SUCCESS'; payload: ClientState; isTypeOld?: boolean }
  | { type: 'FETCH_CLIENT_STATE_ERROR'; payload: string }
  | { type: 'PRE_CHANGE_ORDER_TYPE'; payload: number }
  | { type: 'UPDATE_ORDER_DATA_LOCAL'; payload: StateOrderData }
  | { type: 'CHANGE_RECEIPT_RECIPIENT'; payload: string }
  | { type: 'TOGGLE_SERVICE_FEE_ACTIVE_START' | 'TOGGLE_SERVICE_FEE_ACTIVE_ERROR'; payload: boolean }
  | {
      type: 'TOGGLE_PRIORITY_SERVICE_ACTIVE_START' | 'TOGGLE_PRIORITY_SERVICE_ACTIVE_ERROR';
      payload: boolean;
    }
  | { type: 'SET_SELF_SERVICE_TERMINAL_SERVER_ERROR'; payload: string };

declare module '../../store/types' {
  interface FeatureActions {
    clientState: ClientStateAction;
  }
}
