import type { AppThunk } from '../store/types';
import { addProductToCart } from './thunks';
import type { AddToCartParams } from './types';

/**
 * Puts a gift into the cart and answers whether it is there. Done when the guest has been told, and has answered if
 * there was a question.
 * @param isAgreed answers an offer's question with yes, without asking the guest
 */
export const addGift =
  (params: AddToCartParams, isAgreed = false): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    new Promise((resolve) => {
      const add = addProductToCart(
        params,
        () => resolve(true),
        () => resolve(false),
        isAgreed,
      );
      dispatch(add);
    });
