import { weakMapMemoize } from 'reselect';
import type { RootState } from '../../store/types';
import { cartProductsSelector } from '../selectors';
import type { CartProduct } from '../types';
import type { AdditionalProduct } from './types';

export const additionalProductsSelector = (state: RootState): readonly AdditionalProduct[] =>
  state.additionalProducts.products;

const linesOf = weakMapMemoize((lines: readonly CartProduct[], productId: string) =>
  lines.filter(({ ProductID, Removed }) => ProductID === productId && !Removed),
);

/** The cart's lines of one extra. */
export const additionalProductCartProductsSelector = (
  state: RootState,
  productId: string,
): readonly CartProduct[] => linesOf(cartProductsSelector(state), productId);
