import type { AppAction } from '../store/types';
import type { Address } from './Address';
import type { StoredAddress } from './types';

export type AddressAction =
  | {
      type:
        | 'FETCH_ADDRESS_START'
        | 'FETCH_ADDRESS_ERROR'
        | 'SELECT_DELIVERY_ADDRESS_START'
        | 'SELECT_DELIVERY_ADDRESS_SUCCESS'
        | 'RESET_DELIVERY_ADDRESS';
    }
  /** On their way to the store both are checked against what the restaurant serves. */
  | {
      type: 'FETCH_ADDRESS_SUCCESS';
      payload: readonly Address[];
      /** The list of the moment when the reading began: when another one stands there by now, it is out of date. */
      replaces?: readonly StoredAddress[];
    }
  | { type: 'ADD_NEW_ADDRESS'; payload: Address }
  | { type: 'ADDRESS_UPDATE'; payload: StoredAddress }
  /** The address chosen for the order is also kept by itself, and follows the change. */
  | { type: 'CHECK_CACHED_ADDRESS_AFTER_UPDATE'; payload: Address }
  | { type: 'REMOVE_ADDRESS'; payload: Address }
  | { type: 'UPDATE_ADDRESS_LIST'; payload: readonly StoredAddress[] }
  /** The server's ids of addresses that it holds now, by `app_id`. */
  | { type: 'SET_SERVER_ADDRESS_ID_TO_LOCAL_ADDRESS'; payload: Readonly<Record<string, string | number>> }
  /** The `app_id` of the address that the order goes to. */
  | { type: 'SELECT_DELIVERY_ADDRESS'; payload: string }
  | { type: 'SELECT_DELIVERY_ADDRESS_ERROR'; payload?: string };

/** No address is chosen for the order any more. */
export const resetDeliveryAddress = (): AppAction => ({ type: 'RESET_DELIVERY_ADDRESS' });

declare module '../store/types' {
  interface FeatureActions {
    address: AddressAction;
  }
}
