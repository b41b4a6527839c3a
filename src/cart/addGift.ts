import { withTimeLimit } from '../platform/timeLimit';
import type { AppThunk } from '../store/types';
import { showErrorMessage } from '../theme/flashMessages';
import { Theme } from '../theme/Theme';
import { fetchClientState } from './clientState/thunks';
import { addProductToCart } from './thunks';
import type { AddToCartParams } from './types';

/** In ms. Then the guest sees what the cart holds, and may go on. */
const LONGEST_ADD = 30_000;

/**
 * Puts a gift into the cart and answers whether it is there. The guest has been told of a failure. Screens wait for
 * this with a loader, so it always ends.
 * @param isAgreed answers an offer's question with yes, without asking the guest
 */
export const addGift =
  (params: AddToCartParams, isAgreed = false): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const adding = new Promise<boolean>((resolve) => {
      const add = addProductToCart(
        params,
        () => resolve(true),
        () => resolve(false),
        isAgreed,
      );
      dispatch(add);
    });
    try {
      return await withTimeLimit(adding, LONGEST_ADD, 'The gift takes too long');
    } catch {
      showErrorMessage(Theme.dictionary.warnings.networkRequestError);
      dispatch(fetchClientState());
      return false;
    }
  };
