import type { AppAction } from '../store/types';
import type { Address } from './Address';
import type { StoredAddress } from './types';

export type AddressAction =
  /** On their way to the store both are checked against what the restaurant serves. */
  | { type: 'FETCH_ADDRESS_SUCCESS'; payload: readonly Address[] }
  | { type: 'ADD_NEW_ADDRESS'; payload: Address }
  | { type: 'REMOVE_ADDRESS'; payload: Address }
  | { type: 'SELECT_DELIVERY_ADDRESS_ERROR'; payload?: string }
  | { type: 'UPDATE_ADDRESS_LIST'; payload: readonly StoredAddress[] }
  | { type: 'CHECK_CACHED_ADDRESS_AFTER_UPDATE'; payload: Address };

/** No address is chosen for the order any more. */
export const resetDeliveryAddress = (): AppAction => ({ type: 'RESET_DELIVERY_ADDRESS' });

declare module '../store/types' {
  interface FeatureActions {
    address: AddressAction;
  }
}
