import type { AppThunk } from '../../store/types';
import { removeProductFromCart, updateCartProduct } from '../lines/thunks';
import { addProductToCart } from '../thunks';
import { countChanges } from './counts';
import { additionalProductCartProductsSelector } from './selectors';

/**
 * Orders so many pieces of an extra. Done when the cart has been read again, or is being read, or has stayed as it was.
 * The guest has been told of a failure.
 */
export const changeAdditionalCount =
  (productId: string, wanted: number): AppThunk =>
  async (dispatch, getState) => {
    const lines = additionalProductCartProductsSelector(getState(), productId);
    if (lines.length === 0) {
      if (wanted > 0) await dispatch(addProductToCart({ productId, count: wanted }));
      return;
    }
    for (const { line, count } of countChanges(lines, wanted)) {
      await dispatch(count > 0 ? updateCartProduct(line, count) : removeProductFromCart(line));
    }
  };
