import { onError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { answerOf } from '../../core/server/answer';
import { LONGEST_WAIT } from '../../core/server/answerInTime';
import {
  deleteFromCart,
  removeAllCartProducts,
  restoreCartProduct,
  updateCartItem,
} from '../../core/server/calls/cart';
import { RequestError } from '../../core/server/http';
import type { ServerResult } from '../../core/server/types';
import type { AppAction, AppThunk } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { readCartChange, totalsOf } from '../cartChange';
import { changeCart } from '../changeCart';
import { readCartAgain } from '../clientState/readCartAgain';
import { fetchClientState } from '../clientState/thunks';
import { showCartError, showRemark } from '../dialogs';
import { cartProductsSelector } from '../selectors';
import type { CartChangeAnswer, CartProduct } from '../types';

/** A line of the cart, or a record that knows its line, such as a present. */
export interface LineReference {
  ID?: string;
  cartProductId?: string;
}

/** A present may come with an id of its own, which isn't the line's. */
const lineId = ({ ID, cartProductId }: LineReference): string => cartProductId || ID || '';

function tellOfFailure(error: unknown): void {
  const { cart, warnings } = Theme.dictionary;
  showErrorMessage(error instanceof RequestError ? warnings.networkRequestError : cart.updateError);
}

/** A change without an answer may have arrived. A server that can't be reached doesn't cost the guest his cart. */
const readAfter = (error: unknown): AppThunk =>
  error instanceof RequestError ? readCartAgain() : fetchClientState();

/**
 * The server's answer. The guest is told, once, when it is a refusal, none, or too long in coming; late ones still count.
 * @param giveUp shows again what was in the cart
 */
async function changeAfter(request: Promise<ServerResult>, giveUp?: () => void): Promise<CartChangeAnswer> {
  let isTold = false;
  const tell = (error: unknown) => {
    if (!isTold) tellOfFailure(error);
    isTold = true;
  };
  const timer = setTimeout(() => {
    giveUp?.();
    tell(new RequestError());
  }, LONGEST_WAIT);
  try {
    return readCartChange(await request);
  } catch (error) {
    tell(error);
    throw error;
  } finally {
    clearTimeout(timer);
  }
}

/**
 * Orders another number of units. Done when the cart has been read again.
 * @param count without the units that offers have added
 * @param onUnchanged runs whenever the cart stays as it was, so that the line can show again what is in it
 */
export const updateCartProduct =
  (line: LineReference, count: number, onUnchanged?: () => void): AppThunk =>
  async (dispatch, getState) => {
    const id = lineId(line);
    dispatch({ type: 'UPDATE_CART_ITEM_START' });
    let change: CartChangeAnswer;
    try {
      change = await changeAfter(dispatch(changeCart(() => updateCartItem(id, count))), onUnchanged);
    } catch (error) {
      onUnchanged?.();
      if (!(error instanceof RequestError)) dispatch({ type: 'UPDATE_CART_ITEM_ERROR' });
      await dispatch(readAfter(error));
      return;
    }
    const { CartChanged, OfferCheckReport: report } = change;
    if (report) showRemark(report.Message);
    await dispatch(fetchClientState());
    // A browser whose connection breaks sends a change again by itself, and the second one finds it done.
    const isDone = ({ ID, RealCount }: CartProduct) => ID === id && RealCount === count;
    if (CartChanged || cartProductsSelector(getState()).some(isDone)) return;
    onUnchanged?.();
    if (!report?.Message) showCartError(Theme.dictionary.cart.addingError);
    onError('add to cart error', `cart changed return false, productId: ${id}, in count: ${count}`);
    dispatch({ type: 'UPDATE_CART_ERROR' });
  };

/**
 * Takes units of a line out of the cart. This is how guests delete lines.
 * @param payload goes along with the first action
 * @param onUnchanged runs whenever the line stays in the cart, so that it can come back when it is hidden already
 */
export const deleteAllFromCart =
  (line: LineReference, count: number, payload?: unknown, onUnchanged?: () => void): AppThunk =>
  async (dispatch, getState) => {
    dispatch({ type: 'REMOVE_PRODUCT_FROM_CART_START', payload });
    const id = lineId(line);
    try {
      const change = await changeAfter(dispatch(changeCart(() => deleteFromCart(id, count))), onUnchanged);
      const reading = dispatch(fetchClientState());
      if (change.CartChanged) dispatch(removed(line, change));
      await reading;
      // It may have gone before, by a request whose answer was lost or in another window.
      if (!cartProductsSelector(getState()).some(({ ID }) => ID === id)) return;
      if (!change.CartChanged) showErrorMessage(Theme.dictionary.cart.updateError);
      onUnchanged?.();
    } catch (error) {
      onUnchanged?.();
      await dispatch(readAfter(error));
    }
  };

/**
 * Takes a whole line out of the cart, whatever its count. This is how presents, gifts and extras leave it.
 * The cart is read again in any case, but not waited for.
 * @param payload goes along with the first action
 */
export const removeProductFromCart =
  (line: LineReference, payload?: unknown): AppThunk =>
  async (dispatch) => {
    dispatch({ type: 'REMOVE_PRODUCT_FROM_CART_START', payload });
    try {
      const response = await dispatch(changeCart(() => updateCartItem(lineId(line), 0)));
      dispatch(fetchClientState());
      const change = readCartChange(response);
      if (change.CartChanged) dispatch(removed(line, change));
    } catch (error) {
      tellOfFailure(error);
      // After a refusal the cart is being read already.
      if (!(error instanceof RequestError)) return;
      dispatch({ type: 'REMOVE_PRODUCT_FROM_CART_ERROR', payload: messageOf(error) });
      dispatch(fetchClientState());
    }
  };

const removed = (line: LineReference, change: CartChangeAnswer): AppAction => ({
  type: 'REMOVE_PRODUCT_FROM_CART_SUCCESS',
  cartProductId: lineId(line),
  ...totalsOf(change),
  cartProduct: line,
});

/** Brings back a line that the server still shows as removed. */
export const restoreCartItem =
  (id: string): AppThunk =>
  async (dispatch) => {
    try {
      const response = await dispatch(changeCart(() => restoreCartProduct(id)));
      if (answerOf(response)) await dispatch(fetchClientState());
    } catch (error) {
      tellOfFailure(error);
    }
  };

/** @param onlyUnavailable leaves what can be ordered now */
export const clearCartContent =
  (onlyUnavailable = false): AppThunk =>
  async (dispatch) => {
    try {
      const response = await dispatch(changeCart(() => removeAllCartProducts(onlyUnavailable)));
      if (answerOf(response)) await dispatch(fetchClientState());
      else showErrorMessage(Theme.dictionary.cart.clearingError);
    } catch (error) {
      tellOfFailure(error);
    }
  };
