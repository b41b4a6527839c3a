import { withTimeLimit } from '../../platform/timeLimit';
import type { AppThunk } from '../../store/types';
import { addGift } from '../addGift';
import { fetchClientState } from '../clientState/thunks';
import { removeProductFromCart } from '../lines/thunks';
import type { CartProduct } from '../types';
import type { RangedGift } from './types';

/** In ms. Then the guest sees what the cart holds, and may choose again. */
const LONGEST_REMOVAL = 30_000;

/** Done when the guest has answered, if the restaurant had a question. He has been told of a failure. */
export const addGiftToCart =
  ({ GiftProductID: productId }: RangedGift): AppThunk =>
  async (dispatch) => {
    dispatch({ type: 'ADD_GIFT_TO_CART_START', payload: productId });
    const isInCart = await dispatch(addGift({ productId }));
    dispatch({ type: isInCart ? 'ADD_GIFT_TO_CART_SUCCESS' : 'ADD_GIFT_TO_CART_ERROR' });
  };

/** Takes out the whole line. */
export const removeGiftFromCart =
  (line: CartProduct): AppThunk =>
  async (dispatch) => {
    dispatch({ type: 'DELETE_GIFT_FROM_CART_START', payload: line.ProductID });
    const removal = dispatch(removeProductFromCart(line));
    await withTimeLimit(removal, LONGEST_REMOVAL, 'The gift takes too long').catch(() =>
      dispatch(fetchClientState()),
    );
  };
