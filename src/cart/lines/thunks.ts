import { latest } from '../../core/latest';
import { onError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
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
import { expectAnswer, readCartChange, totalsOf } from '../cartChange';
import { changeCart } from '../changeCart';
import { readAfterLoss, readCartAgain } from '../clientState/readCartAgain';
import { readings } from '../clientState/readings';
import { fetchClientState, updateClientState } from '../clientState/thunks';
import { showCartError, showChangeError, showRemark } from '../dialogs';
import { cartProductsSelector } from '../selectors';
import type { CartChangeAnswer, CartProduct } from '../types';

/** A line of the cart, or a record that knows its line, such as a present. */
export interface LineReference {
  ID?: string;
  cartProductId?: string;
}

/** A present may come with an id of its own, which isn't the line's. */
const lineId = ({ ID, cartProductId }: LineReference): string => cartProductId || ID || '';

/** A change without an answer may have arrived. A server that can't be reached doesn't cost the guest his cart. */
const readAfter = (error: unknown): AppThunk =>
  error instanceof RequestError ? readCartAgain() : fetchClientState();

/** Of the counts that are ordered one after the other, the last one has the cart read. */
const beginCount = latest();
/** What tells it of the last count that was ordered of each line. */
const lastOf = new Map<string, () => boolean>();
/** The last reading of the cart that may lack another count. */
let blindReading = -1;

/**
 * Orders another number of units. Done when the cart has been read again.
 * @param count without the units that offers have added
 * @param onUnchanged runs whenever the cart stays as it was, so that the line can show again what is in it
 */
export const updateCartProduct =
  (line: LineReference, count: number, onUnchanged?: () => void): AppThunk =>
  async (dispatch, getState) => {
    const id = lineId(line);
    const isLast = beginCount();
    lastOf.set(id, isLast);
    const isOvertaken = () => lastOf.get(id) !== isLast;
    dispatch({ type: 'UPDATE_CART_ITEM_START' });
    const order = async () => {
      // On a slow line such counts would use up the time that guests wait for the last one.
      if (isOvertaken()) return undefined;
      return updateCartItem(id, count)
        .then(readCartChange)
        .finally(() => {
          blindReading = readings.begun;
        });
    };
    let change: CartChangeAnswer | undefined;
    try {
      change = await dispatch(changeCart(order));
    } catch (error) {
      onUnchanged?.();
      showChangeError(error);
      if (!(error instanceof RequestError)) dispatch({ type: 'UPDATE_CART_ITEM_ERROR' });
      await dispatch(readAfter(error));
      return;
    }
    if (!change) return;
    const { CartChanged, OfferCheckReport: report } = change;
    if (report) showRemark(report.Message);
    if (CartChanged && !isLast()) return;
    await dispatch(fetchClientState());
    // A browser whose connection breaks sends a change again by itself, and the second one finds it done.
    const isDone = ({ ID, RealCount }: CartProduct) => ID === id && RealCount === count;
    if (CartChanged || isOvertaken() || cartProductsSelector(getState()).some(isDone)) return;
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
    const remove = async () => {
      // Units that the guest has ordered a moment before would stay in the cart.
      if (readings.stored <= blindReading) await dispatch(updateClientState());
      const units = cartProductsSelector(getState()).find(({ ID }) => ID === id)?.Count || count;
      return readCartChange(await deleteFromCart(id, units));
    };
    try {
      const change = await dispatch(changeCart(remove));
      const reading = dispatch(fetchClientState());
      if (change.CartChanged) dispatch(removed(line, change));
      await reading;
      // It may have gone before, by a request whose answer was lost or in another window.
      if (!cartProductsSelector(getState()).some(({ ID }) => ID === id)) return;
      if (!change.CartChanged) showErrorMessage(Theme.dictionary.cart.updateError);
      onUnchanged?.();
    } catch (error) {
      onUnchanged?.();
      showChangeError(error);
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
      const change = await dispatch(changeCart(() => updateCartItem(lineId(line), 0).then(readCartChange)));
      if (change.CartChanged) dispatch(removed(line, change));
    } catch (error) {
      showChangeError(error);
      if (error instanceof RequestError) {
        dispatch({ type: 'REMOVE_PRODUCT_FROM_CART_ERROR', payload: messageOf(error) });
      }
    }
    dispatch(fetchClientState());
  };

const removed = (line: LineReference, change: CartChangeAnswer): AppAction => ({
  type: 'REMOVE_PRODUCT_FROM_CART_SUCCESS',
  cartProductId: lineId(line),
  ...totalsOf(change),
  cartProduct: line,
});

/** Brings back a line that the server still shows as removed. */
export const restoreCartItem = (id: string): AppThunk => changeLines(() => restoreCartProduct(id));

/** @param onlyUnavailable leaves what can be ordered now */
export const clearCartContent = (onlyUnavailable = false): AppThunk =>
  changeLines(() => removeAllCartProducts(onlyUnavailable), Theme.dictionary.cart.clearingError);

/** The server says no more than whether it agrees. */
const changeLines =
  (send: () => Promise<ServerResult>, refusal?: string): AppThunk =>
  async (dispatch) => {
    try {
      await dispatch(changeCart(() => send().then(expectAnswer)));
      await dispatch(fetchClientState());
    } catch (error) {
      showChangeError(error, refusal);
      dispatch(readAfterLoss(error));
    }
  };
