import type { AdditionalProduct } from './types';

type AdditionalProductsAction =
  | { type: 'FETCH_ADDITIONAL_PRODUCTS_SUCCESS'; payload: readonly AdditionalProduct[] }
  /** The reason is for logs. */
  | { type: 'FETCH_ADDITIONAL_PRODUCTS_ERROR'; payload: string };

declare module '../../store/types' {
  interface FeatureActions {
    additionalProducts: AdditionalProductsAction;
  }
}
