import { followGuest } from '../cabinet/followGuest';
import { logError } from '../core/logging';
import { messageOf } from '../core/outsideData';
import { expectSuccess, ServerFailure } from '../core/server/answer';
import {
  addToCart,
  confirmAddToCart as sendAgreement,
  repeatOrder as sendRepetition,
} from '../core/server/calls/cart';
import { RequestError } from '../core/server/http';
import { triggerLight } from '../platform/haptics';
import type { AppThunk } from '../store/types';
import { showErrorMessage, showSuccessMessage } from '../theme/flashMessages';
import { Theme } from '../theme/Theme';
import { totalsOf } from './cartChange';
import { changeCart } from './changeCart';
import { fetchClientState } from './clientState/thunks';
import { askAboutOffer, showCartError, showRemark } from './dialogs';
import { CartUnchanged, putIntoCart } from './putIntoCart';
import { cartProductsCountSelector } from './selectors';
import type { AddToCartParams, CartChangeAnswer, CartProductRequest, OfferCheckReport } from './types';

type OnSuccess = () => void;

/** Gets a message only when the server couldn't be reached. The guest has been told in any case. */
type OnFailure = (message?: string) => void;

/** In ms. The sheet or screen that the product was chosen in closes first. */
const REMARK_DELAY = 200;

/** The server's code for a product that it doesn't sell. */
const PRODUCT_NOT_FOUND = 2;

/**
 * Puts a product into the cart, then reads the whole state again. One of the callbacks runs, but that may take until
 * the guest has answered: offers ask questions and make remarks.
 * @param isAgreed answers an offer's question with yes, without asking the guest
 */
export const addProductToCart =
  (params: AddToCartParams, onSuccess?: OnSuccess, onFailure?: OnFailure, isAgreed = false): AppThunk =>
  async (dispatch) => {
    const { productId, productName, customName = '', type } = params;
    dispatch({
      type: 'ADD_PRODUCT_TO_CART_START',
      productId,
      itemName: type === 'constructor' ? `Constructor ${customName}` : productName,
    });

    const request = requestFor(params);
    let change: CartChangeAnswer;
    try {
      change = await dispatch(putIntoCart(productId, () => addToCart(request)));
    } catch (error) {
      const report = error instanceof CartUnchanged ? error.change.OfferCheckReport : undefined;
      if (report?.MustBeConfirmed) {
        const agree = () => dispatch(confirmAddToCart(request, onSuccess, onFailure));
        const decline = () => {
          onFailure?.();
          dispatch({ type: 'ADD_PRODUCT_TO_CART_ERROR', productId });
          dispatch(fetchClientState());
        };
        if (isAgreed) agree();
        else askAboutOffer(report.Message, agree, decline);
        return;
      }

      const message = messageOf(error);
      const isUnanswered = error instanceof RequestError;
      if (isUnanswered) logError('add to cart error', message);
      if (!report) onFailure?.(isUnanswered ? message : undefined);
      dispatch({ type: 'ADD_PRODUCT_TO_CART_ERROR', productId, error: message });
      if (report) showRemarkLater(report, onFailure);
      else tellOfFailure(error);
      if (error instanceof CartUnchanged) await dispatch(fetchClientState());
      return;
    }

    const { OfferCheckReport: report } = change;
    if (report) showRemarkLater(report, onSuccess);
    else showSuccessMessage(Theme.dictionary.product.toastMessage);
    dispatch({
      type: 'ADD_PRODUCT_TO_CART_SUCCESS',
      ...totalsOf(change),
      itemName: productName,
      productOptions: params,
    });
    triggerLight();
    if (!report) onSuccess?.();
    await dispatch(fetchClientState());
  };

/** A dish of the guest's own making. */
export const addConstructorToCart = addProductToCart;

/** Repeats an add that an offer had a question about: the guest has said yes. */
const confirmAddToCart =
  (request: CartProductRequest, onSuccess?: OnSuccess, onFailure?: OnFailure): AppThunk =>
  async (dispatch) => {
    const { productID: productId } = request;
    dispatch({ type: 'CONFIRM_ADD_TO_CART_START', request });
    let change: CartChangeAnswer;
    try {
      change = await dispatch(putIntoCart(productId, () => sendAgreement(request), true));
    } catch (error) {
      if (error instanceof RequestError) logError('confirmAddToCart called error', messageOf(error));
      dispatch({ type: 'CONFIRM_ADD_TO_CART_ERROR', productId, error });
      onFailure?.();
      tellOfFailure(error);
      if (error instanceof CartUnchanged) await dispatch(fetchClientState());
      return;
    }
    showSuccessMessage(Theme.dictionary.product.toastMessage);
    dispatch({ type: 'CONFIRM_ADD_TO_CART_SUCCESS', productId, ...totalsOf(change) });
    onSuccess?.();
    await dispatch(fetchClientState());
  };

/** Fills the cart with an earlier order. One of the callbacks runs, unless the guest has signed out meanwhile. */
export const repeatOrder =
  (orderId: string, onSuccess?: OnSuccess, onFailure?: OnSuccess): AppThunk =>
  async (dispatch, getState) => {
    const isSameGuest = followGuest(getState);
    const units = () => cartProductsCountSelector(getState());
    const before = units();
    const find = () => units() > before || undefined;
    let onEnd = onSuccess;
    try {
      await dispatch(changeCart(() => sendRepetition(orderId).then(expectSuccess), { find }));
    } catch (error) {
      logError('repeat order error:', messageOf(error));
      onEnd = onFailure;
    }
    if (isSameGuest()) onEnd?.();
    await dispatch(fetchClientState());
  };

const requestFor = ({ productId, option, count, ...others }: AddToCartParams): CartProductRequest => ({
  productID: productId,
  count: count || 1,
  optionID: option || undefined,
  modifiers: others.modifiers,
  discountTimeItemId: others.discountTimeItemId,
  customName: others.customName || undefined,
});

/** The guest has been told once he has read it. */
function showRemarkLater({ Message }: OfferCheckReport, onRead?: () => void): void {
  setTimeout(() => showRemark(Message, () => onRead?.()), REMARK_DELAY);
}

/** Without a word, a guest whose sheet closes would take the product for added. */
function tellOfFailure(error: unknown): void {
  const { cart, product, warnings } = Theme.dictionary;
  if (error instanceof RequestError) {
    showErrorMessage(warnings.networkRequestError);
    return;
  }
  const isNotFound = error instanceof ServerFailure && error.code === PRODUCT_NOT_FOUND;
  showCartError(isNotFound ? `${cart.addingError}. ${product.productNotFound}` : cart.addingError);
}
