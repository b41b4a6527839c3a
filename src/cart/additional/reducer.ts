import type { AppAction } from '../../store/types';
import type { AdditionalProductsState } from './types';

const initialState: AdditionalProductsState = {};

export function additionalProducts(state = initialState, action: AppAction): AdditionalProductsState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
