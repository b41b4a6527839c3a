import type { AppAction } from '../store/types';
import type { AddressState } from './types';

const initialState: AddressState = {
  addressList: [],
  shownOnStart: false,
  shownOnAddToCart: false,
  deliveryAddress: null,
  changeAddressInProgress: false,
  serverDeliveryTerminalError: null,
};

export function addressReducer(state = initialState, action: AppAction): AddressState {
  switch (action.type) {
    case 'FETCH_ADDRESS_SUCCESS':
      return { ...state, addressList: action.payload.map((address) => address.toObject()) };
    case 'UPDATE_ADDRESS_LIST':
      return { ...state, addressList: action.payload };
    case 'ADD_NEW_ADDRESS':
      return { ...state, addressList: [action.payload.toObject(), ...state.addressList] };
    case 'SELECT_DELIVERY_ADDRESS_START':
      return { ...state, changeAddressInProgress: true };
    case 'SELECT_DELIVERY_ADDRESS_SUCCESS':
    case 'SELECT_DELIVERY_ADDRESS_ERROR':
      return { ...state, changeAddressInProgress: false };
    case 'SET_SELECTED_DELIVERY_TERMINAL_SERVER_ERROR':
      return { ...state, serverDeliveryTerminalError: action.payload };
    case 'RESET_DELIVERY_ADDRESS':
      return { ...state, deliveryAddress: null };
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
