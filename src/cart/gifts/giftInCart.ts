import { withTimeLimit } from '../../platform/timeLimit';
import type { AppThunk } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { fetchClientState } from '../clientState/thunks';
import { removeProductFromCart } from '../lines/thunks';
import { addProductToCart } from '../thunks';
import type { CartProduct } from '../types';
import type { RangedGift } from './types';

/** In ms. Then the guest sees what the cart holds, and may choose again. */
const LONGEST_CHANGE = 30_000;

/** Done when the guest has been told how it went, and has answered if there was a question. */
export const addGiftToCart =
  ({ GiftProductID: productId }: RangedGift): AppThunk =>
  async (dispatch) => {
    dispatch({ type: 'ADD_GIFT_TO_CART_START', payload: productId });
    const isAdded = new Promise<boolean>((resolve) => {
      dispatch(
        addProductToCart(
          { productId },
          () => resolve(true),
          () => resolve(false),
        ),
      );
    });
    const type = (await dispatch(inTime(isAdded))) ? 'ADD_GIFT_TO_CART_SUCCESS' : 'ADD_GIFT_TO_CART_ERROR';
    dispatch({ type });
  };

/** Takes out the whole line. */
export const removeGiftFromCart =
  (line: CartProduct): AppThunk =>
  async (dispatch) => {
    dispatch({ type: 'DELETE_GIFT_FROM_CART_START', payload: line.ProductID });
    await dispatch(inTime(dispatch(removeProductFromCart(line))));
  };

const inTime =
  <Result>(change: Promise<Result>): AppThunk<Promise<Result | undefined>> =>
  async (dispatch) => {
    try {
      return await withTimeLimit(change, LONGEST_CHANGE, 'The gift takes too long');
    } catch {
      showErrorMessage(Theme.dictionary.warnings.networkRequestError);
      dispatch(fetchClientState());
    }
  };
