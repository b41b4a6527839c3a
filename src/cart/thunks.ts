import { logError } from '../core/logging';
import { messageOf } from '../core/outsideData';
import { expectSuccess, ServerFailure } from '../core/server/answer';
import {
  addToCart,
  confirmAddToCart as sendAgreement,
  repeatOrder as sendRepetition,
} from '../core/server/calls/cart';
import { RequestError } from '../core/server/http';
import type { ServerResult } from '../core/server/types';
import { triggerLight } from '../platform/haptics';
import type { AppThunk } from '../store/types';
import { showErrorMessage, showSuccessMessage } from '../theme/flashMessages';
import { Theme } from '../theme/Theme';
import { readCartChange, totalsOf } from './cartChange';
import { fetchClientState } from './clientState/thunks';
import { askAboutOffer, showCartError, showRemark } from './dialogs';
import type { AddToCartParams, CartChangeAnswer, CartProductRequest } from './types';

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
    const { productName, customName = '', type } = params;
    dispatch({
      type: 'ADD_PRODUCT_TO_CART_START',
      itemName: type === 'constructor' ? `Constructor ${customName}` : productName,
    });

    const request = requestFor(params);
    let change: CartChangeAnswer;
    try {
      change = readCartChange(await addToCart(request));
    } catch (error) {
      const message = messageOf(error);
      const isUnanswered = error instanceof RequestError;
      if (isUnanswered) logError('add to cart error', message);
      onFailure?.(isUnanswered ? message : undefined);
      dispatch({ type: 'ADD_PRODUCT_TO_CART_ERROR', error: message });
      tellOfFailure(error);
      return;
    }

    const { CartChanged, OfferCheckReport: report } = change;
    if (report?.MustBeConfirmed) {
      const agree = () => dispatch(confirmAddToCart(request, onSuccess, onFailure));
      const decline = () => {
        onFailure?.();
        dispatch({ type: 'ADD_PRODUCT_TO_CART_ERROR' });
        dispatch(fetchClientState());
      };
      if (isAgreed) agree();
      else askAboutOffer(report.Message, agree, decline);
      return;
    }

    if (report) {
      const onRead = () => (CartChanged ? onSuccess?.() : onFailure?.());
      setTimeout(() => showRemark(report.Message, onRead), REMARK_DELAY);
    } else tellOfChange(change);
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
export const addConstructorToCart = (
  params: AddToCartParams,
  onSuccess?: OnSuccess,
  onFailure?: OnFailure,
): AppThunk => addProductToCart(params, onSuccess, onFailure);

/** Repeats an add that an offer had a question about: the guest has said yes. */
export const confirmAddToCart =
  (request: CartProductRequest, onSuccess?: OnSuccess, onFailure?: OnFailure): AppThunk =>
  async (dispatch) => {
    dispatch({ type: 'CONFIRM_ADD_TO_CART_START', request });
    let response: ServerResult | undefined;
    let change: CartChangeAnswer;
    try {
      response = await sendAgreement(request);
      change = readCartChange(response);
    } catch (error) {
      if (!response) logError('confirmAddToCart called error', messageOf(error));
      const reason = response ? { data: response.data } : { error };
      dispatch({ type: 'CONFIRM_ADD_TO_CART_ERROR', ...reason });
      onFailure?.();
      tellOfFailure(error);
      return;
    }
    tellOfChange(change);
    dispatch({ type: 'CONFIRM_ADD_TO_CART_SUCCESS', ...totalsOf(change) });
    onSuccess?.();
    await dispatch(fetchClientState());
  };

/** Fills the cart with an earlier order. After a refusal neither callback runs. */
export const repeatOrder =
  (orderId: string, onSuccess?: OnSuccess, onFailure?: OnSuccess): AppThunk =>
  async (dispatch) => {
    try {
      expectSuccess(await sendRepetition(orderId));
      onSuccess?.();
    } catch (error) {
      if (!(error instanceof ServerFailure)) {
        onFailure?.();
        logError('repeat order error:', messageOf(error));
      }
    }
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

/** A dish may have been sold out since the menu was read: the cart then stays as it was. */
function tellOfChange({ CartChanged }: CartChangeAnswer): void {
  if (CartChanged) showSuccessMessage(Theme.dictionary.product.toastMessage);
  else showCartError(Theme.dictionary.cart.addingError);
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
