import type { AppAction } from '../store/types';
import { Address } from './Address';
import type { AddressState, StoredAddress } from './types';

const initialState: AddressState = {
  addressList: [],
  shownOnStart: false,
  shownOnAddToCart: false,
  deliveryAddress: null,
};

const asStored = (address: Address | StoredAddress): StoredAddress =>
  address instanceof Address ? address.toObject() : address;

export function addressReducer(state = initialState, action: AppAction): AddressState {
  switch (action.type) {
    case 'FETCH_ADDRESS_SUCCESS':
    case 'UPDATE_ADDRESS_LIST':
      return { ...state, addressList: action.payload.map(asStored) };
    case 'ADD_NEW_ADDRESS':
      return { ...state, addressList: [asStored(action.payload), ...state.addressList] };
    case 'RESET_DELIVERY_ADDRESS':
      return { ...state, deliveryAddress: null };
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
