import type { AppThunk } from '../../store/types';
import { addGift } from '../addGift';
import { removeProductFromCart } from '../lines/thunks';
import type { CartProduct } from '../types';
import type { RangedGift } from './types';

/** Done when the guest has been told how it went, and has answered if there was a question. */
export const addGiftToCart =
  ({ GiftProductID: productId }: RangedGift): AppThunk =>
  async (dispatch) => {
    dispatch({ type: 'ADD_GIFT_TO_CART_START', payload: productId });
    const isAdded = await dispatch(addGift({ productId }));
    dispatch({ type: isAdded ? 'ADD_GIFT_TO_CART_SUCCESS' : 'ADD_GIFT_TO_CART_ERROR' });
  };

/** Takes out the whole line. */
export const removeGiftFromCart =
  (line: CartProduct): AppThunk =>
  async (dispatch) => {
    dispatch({ type: 'DELETE_GIFT_FROM_CART_START', payload: line.ProductID });
    await dispatch(removeProductFromCart(line));
  };
