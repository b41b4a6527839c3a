import { fetchClientState } from '../../cart/clientState/thunks';
import { showCartError } from '../../cart/dialogs';
import { putIntoCart } from '../../cart/putIntoCart';
import { logError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { addCombineToCart as send } from '../../core/server/calls/cart';
import type { StoredProduct } from '../../menu/types';
import { triggerLight } from '../../platform/haptics';
import type { AppThunk } from '../../store/types';
import { showSuccessMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { getSlotsRequest } from './composition';
import type { SlotChoices } from './types';

/** Orders a combo or a pizza in quarters. One of the callbacks runs; the guest has been told by then. */
export const addCombineToCart =
  (
    product: StoredProduct,
    choices: SlotChoices,
    count = 1,
    onSuccess?: () => void,
    onFailure?: () => void,
  ): AppThunk =>
  async (dispatch) => {
    const request = getSlotsRequest(product, choices, count);
    try {
      await dispatch(putIntoCart(product.ID, () => send(request)));
    } catch (error) {
      logError('addCombineToCart error', messageOf(error));
      showCartError(Theme.dictionary.cart.addingError);
      onFailure?.();
      return;
    }
    triggerLight();
    showSuccessMessage(Theme.dictionary.product.toastMessage);
    onSuccess?.();
    await dispatch(fetchClientState());
  };
