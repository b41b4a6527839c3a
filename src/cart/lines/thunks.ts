import { areChangesTaken, readingOfChanges, watchLosses } from '../../checkout/orderData/changes';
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
import { withTimeLimit } from '../../platform/timeLimit';
import type { AppAction, AppThunk } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { expectAnswer, readCartChange, totalsOf } from '../cartChange';
import { changeCart } from '../changeCart';
import { readAfterLoss, readCartAgain } from '../clientState/readCartAgain';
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

/** Waits for what a silent server may keep for long, but no more than 4 s: the guest is to see what is in his cart. */
const soon = (work: Promise<unknown>) => withTimeLimit(work, 4000, '').catch(() => undefined);

/** A change without an answer may have arrived. A server that can't be reached doesn't cost the guest his cart. */
const readAfter =
  (error: unknown): AppThunk =>
  async (dispatch) => {
    await soon(dispatch(error instanceof RequestError ? readCartAgain() : fetchClientState()));
  };

/** No count can be changed while the cart is read, so it is read once for all that are on their way together. */
const readTogether = (): AppThunk => async (dispatch) => {
  await soon(areChangesTaken(watchLosses()));
  await (readingOfChanges() ?? dispatch(fetchClientState()));
};

/** The last count that was ordered of each line, until the cart has been read with it. */
const lastOf = new Map<string, unknown>();

/**
 * Orders another number of units. Done when the cart has been read again.
 * @param count without the units that offers have added
 * @param onUnchanged runs whenever the cart stays as it was, so that the line can show again what is in it
 */
export const updateCartProduct =
  (line: LineReference, count: number, onUnchanged?: () => void): AppThunk =>
  async (dispatch, getState) => {
    const id = lineId(line);
    const isOvertaken = () => lastOf.get(id) !== order;
    dispatch({ type: 'UPDATE_CART_ITEM_START' });
    // On a slow line the guest would wait for counts that he no longer wants.
    const order = async () => (isOvertaken() ? undefined : readCartChange(await updateCartItem(id, count)));
    lastOf.set(id, order);
    let change: CartChangeAnswer | undefined;
    try {
      change = await dispatch(changeCart(order, { line: id }));
    } catch (error) {
      showChangeError(error);
      if (!(error instanceof RequestError)) dispatch({ type: 'UPDATE_CART_ITEM_ERROR' });
      await dispatch(readAfter(error));
      onUnchanged?.();
      return;
    }
    if (!change) return;
    const { CartChanged, OfferCheckReport: report } = change;
    if (report) showRemark(report.Message);
    await dispatch(readTogether());
    if (isOvertaken()) return;
    lastOf.delete(id);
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
    const isCountUnread = lastOf.delete(id);
    const remove = async () => {
      // Units that the guest has ordered a moment before would stay in the cart.
      if (isCountUnread && (await dispatch(updateClientState()))) throw new RequestError();
      const units = cartProductsSelector(getState()).find(({ ID }) => ID === id)?.Count || count;
      return readCartChange(await deleteFromCart(id, units));
    };
    try {
      const change = await dispatch(changeCart(remove, { line: id }));
      const reading = dispatch(fetchClientState());
      if (change.CartChanged) dispatch(removed(line, change));
      await reading;
      // It may have gone before, by a request whose answer was lost or in another window.
      if (!cartProductsSelector(getState()).some(({ ID }) => ID === id)) return;
      if (!change.CartChanged) showErrorMessage(Theme.dictionary.cart.updateError);
      onUnchanged?.();
    } catch (error) {
      showChangeError(error);
      await dispatch(readAfter(error));
      onUnchanged?.();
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
    const id = lineId(line);
    try {
      const change = await dispatch(
        changeCart(() => updateCartItem(id, 0).then(readCartChange), { line: id }),
      );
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
export const restoreCartItem = (id: string): AppThunk =>
  changeLines(() => restoreCartProduct(id), undefined, id);

/** @param onlyUnavailable leaves what can be ordered now */
export const clearCartContent = (onlyUnavailable = false): AppThunk =>
  changeLines(() => removeAllCartProducts(onlyUnavailable), Theme.dictionary.cart.clearingError);

/** The server says no more than whether it agrees. */
const changeLines =
  (send: () => Promise<ServerResult>, refusal?: string, line?: string): AppThunk =>
  async (dispatch) => {
    try {
      await dispatch(changeCart(() => send().then(expectAnswer), { line }));
      await dispatch(fetchClientState());
    } catch (error) {
      showChangeError(error, refusal);
      dispatch(readAfterLoss(error));
    }
  };
