import type { AppAction } from '../store/types';
import type { Address } from './Address';
import type { StoredAddress } from './types';

export type AddressAction =
  /** Sent with `Address` records, stored as plain ones after they have been checked. */
  | { type: 'FETCH_ADDRESS_SUCCESS'; payload: readonly (Address | StoredAddress)[] }
  | { type: 'ADD_NEW_ADDRESS'; payload: Address | StoredAddress }
  | { type: 'UPDATE_ADDRESS_LIST'; payload: readonly StoredAddress[] }
  | { type: 'CHECK_CACHED_ADDRESS_AFTER_UPDATE'; payload: Address };

/** No address is chosen for the order any more. */
export const resetDeliveryAddress = (): AppAction => ({ type: 'RESET_DELIVERY_ADDRESS' });
