/*
 * Puts a dish of two halves into the cart, tells the guest how it went and then runs the matching
 * callback. After a success it also fetches the client's state anew.
 */
import { fetchClientState } from '../../cart/clientState/thunks';
import { CartUnchanged, putIntoCart } from '../../cart/putIntoCart';
import { logError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { addSlotsToCart } from '../../core/server/calls/cart';
import { RequestError } from '../../core/server/http';
import type { AppThunk } from '../../store/types';
import { showErrorMessage, showSuccessMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import type { SlotsCartRequest } from '../slots/types';

/** Orders a dish of two halves. One of the callbacks runs; the guest has been told by then. */
export const addHalvesToCart =
  (request: SlotsCartRequest, onSuccess?: () => void, onError?: () => void): AppThunk =>
  async (dispatch) => {
    try {
      await dispatch(putIntoCart(request.product.productID, () => addSlotsToCart(request)));
    } catch (error) {
      logError('addHalvesToCart error', { product: request, error: messageOf(error) });
      showErrorMessage(explain(error));
      onError?.();
      return;
    }
    showSuccessMessage(Theme.dictionary.cart.added);
    onSuccess?.();
    // Stands outside the `try` and after the callback, so trouble here is not reported as a dish
    // that failed to get into the cart.
    await dispatch(fetchClientState());
  };

/**
 * An unchanged cart may come with an empty message, and then the general text about adding takes
 * its place. Errors of unknown kinds get the text about the server.
 */
function explain(error: unknown): string {
  const { addingError, serverError } = Theme.dictionary.cart;
  if (error instanceof RequestError) return error.message;
  return error instanceof CartUnchanged ? error.message || addingError : serverError;
}
