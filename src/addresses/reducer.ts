import type { AppAction } from '../store/types';
import type { AddressState } from './types';

const initialState: AddressState = {
  addressList: [],
  shownOnStart: false,
  shownOnAddToCart: false,
  deliveryAddress: null,
};

export function addressReducer(state = initialState, action: AppAction): AddressState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
