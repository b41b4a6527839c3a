import { expectSuccess, ServerFailure } from '../../core/server/answer';
import { cancelOffer, chooseOffer } from '../../core/server/calls/cart';
import { RequestError } from '../../core/server/http';
import type { ServerResult } from '../../core/server/types';
import type { AppThunk } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { changeCart } from '../changeCart';
import { fetchClientState } from '../clientState/thunks';

/** In ms. */
const REFUSAL_TIME = 1000;

// Each is done when the cart has been read again, or when the guest has been told why it stays as it is.

export const selectOfferSpecifier = (categoryID: string, offerID: string): AppThunk =>
  changeOffer('CHANGE_OFFER', () => chooseOffer(categoryID, offerID));

export const cancelOfferSpecifier = (categoryID: string): AppThunk =>
  changeOffer('CANCEL_OFFER', () => cancelOffer(categoryID, true));

export const activateCanceledOfferGroup = (categoryID: string): AppThunk =>
  changeOffer('CANCEL_OFFER', () => cancelOffer(categoryID, false));

const changeOffer =
  (change: 'CHANGE_OFFER' | 'CANCEL_OFFER', send: () => Promise<ServerResult>): AppThunk =>
  async (dispatch) => {
    dispatch({ type: `${change}_START` });
    try {
      await dispatch(changeCart(() => send().then(expectTaken)));
    } catch (error) {
      dispatch({ type: `${change}_ERROR` });
      showErrorMessage(failureText(error), REFUSAL_TIME);
      return;
    }
    dispatch({ type: `${change}_SUCCESS` });
    await dispatch(fetchClientState());
  };

function expectTaken(response: ServerResult): void {
  if (response.status !== 200) throw new Error(`Status ${response.status}`);
  expectSuccess(response);
}

function failureText(error: unknown): string {
  const isForGuests = error instanceof ServerFailure || error instanceof RequestError;
  return (isForGuests && error.message) || Theme.dictionary.warnings.unknownErrorOccurred;
}
