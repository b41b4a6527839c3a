import type { AppAction } from '../../store/types';
import type { AdditionalProductsState } from './types';

const initialState: AdditionalProductsState = { products: [] };

export function additionalProducts(state = initialState, action: AppAction): AdditionalProductsState {
  switch (action.type) {
    case 'FETCH_ADDITIONAL_PRODUCTS_SUCCESS':
      return { products: action.payload };
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
