import type { AppAction } from '../store/types';
import type { AddressState } from './types';

const initialState: AddressState = {
  addressList: [],
  addressListLoad: 'done',
  deliveryAddress: null,
  changeAddressInProgress: false,
  serverDeliveryTerminalError: null,
};

export function addressReducer(state = initialState, action: AppAction): AddressState {
  switch (action.type) {
    case 'FETCH_ADDRESS_START':
      return { ...state, addressListLoad: 'running' };
    case 'FETCH_ADDRESS_ERROR':
      return { ...state, addressListLoad: 'failed' };
    case 'FETCH_ADDRESS_SUCCESS':
      return {
        ...state,
        addressList: action.payload.map((address) => address.toObject()),
        addressListLoad: 'done',
      };
    case 'UPDATE_ADDRESS_LIST':
      return { ...state, addressList: action.payload };
    case 'ADD_NEW_ADDRESS':
      return { ...state, addressList: [action.payload.toObject(), ...state.addressList] };
    case 'ADDRESS_UPDATE': {
      const changed = action.payload;
      const addressList = state.addressList.map((address) =>
        address.app_id === changed.app_id ? changed : address,
      );
      return { ...state, addressList };
    }
    case 'REMOVE_ADDRESS': {
      const removed = action.payload.getAppId();
      return { ...state, addressList: state.addressList.filter(({ app_id }) => app_id !== removed) };
    }
    case 'SET_SERVER_ADDRESS_ID_TO_LOCAL_ADDRESS': {
      const addressList = state.addressList.map((address) => {
        const server_id = !address.server_id && action.payload[address.app_id];
        return server_id ? { ...address, server_id } : address;
      });
      return { ...state, addressList };
    }
    case 'SELECT_DELIVERY_ADDRESS':
      return { ...state, deliveryAddress: action.payload };
    case 'RESET_DELIVERY_ADDRESS':
      return { ...state, deliveryAddress: null };
    case 'SELECT_DELIVERY_ADDRESS_START':
      return { ...state, changeAddressInProgress: true };
    case 'SELECT_DELIVERY_ADDRESS_SUCCESS':
    case 'SELECT_DELIVERY_ADDRESS_ERROR':
      return { ...state, changeAddressInProgress: false };
    case 'SET_SELECTED_DELIVERY_TERMINAL_SERVER_ERROR':
      return { ...state, serverDeliveryTerminalError: action.payload };
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
