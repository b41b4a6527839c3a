import { AppConfigService } from '../../core/AppConfigService';
import { globals } from '../../core/globals';
import { logWarn } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { expectSuccess, ServerFailure } from '../../core/server/answer';
import { sendPromo, removePromo as sendRemoval } from '../../core/server/calls/cart';
import { RequestError } from '../../core/server/http';
import { setDebugMode } from '../../store/application/thunks';
import type { AppThunk } from '../../store/types';
import { showSuccessMessage } from '../../theme/flashMessages';
import { expectAnswer } from '../cartChange';
import { changeCart } from '../changeCart';
import { readAfterLoss } from '../clientState/readCartAgain';
import { fetchClientState } from '../clientState/thunks';
import { showChangeError } from '../dialogs';
import { promoSelector } from '../selectors';

/** Entered as a promo code, it writes a line to the server's log by which support staff find the guest's session. */
const LOG_COMMAND = '#pentokry';

const isSame = (code: string, command: string | undefined) =>
  Boolean(command) && code.toLowerCase() === command?.toLowerCase();

/** Redeems a promo code. The field for it also takes two commands for support staff, which the server never sees. */
export const postPromoCode =
  (typed: string, onFailure?: (reason: string | Error) => void): AppThunk =>
  async (dispatch, getState) => {
    // Keyboards end the words that they suggest with a blank.
    const promo = typed.trim();
    if (isSame(promo, AppConfigService.getInstance().debugModeKey)) {
      dispatch(setDebugMode(true));
      dispatch({ type: 'POST_PROMO_CODE_SUCCESS' });
      showSuccessMessage('Режим дебага включен');
      return;
    }
    if (isSame(promo, LOG_COMMAND)) {
      const notificationToken = globals.debug.pushNotificationToken ? 'Present' : 'None';
      logWarn('Promo log request', { session: globals.api.session, notificationToken });
      return;
    }

    dispatch({ type: 'POST_PROMO_CODE_START' });
    try {
      const result = await dispatch(changeCart(() => sendPromo(promo).then(expectAnswer)));
      dispatch({ type: 'POST_PROMO_CODE_SUCCESS', result, promo });
    } catch (failure) {
      const message = messageOf(failure);
      logWarn('Ошибка при отправке промокода', { promo, error: message });
      // The guest reads the server's own words, and of any other failure only that there was one.
      const isInWords = failure instanceof ServerFailure && message !== '';
      const error = isInWords ? message : new Error(message);
      dispatch({ type: 'POST_PROMO_CODE_ERROR', error, promo });
      onFailure?.(error);
      // It may be in force all the same.
      await dispatch(readAfterLoss(failure));
      if (isSame(promo, promoSelector(getState())?.PromoCode)) dispatch({ type: 'POST_PROMO_CODE_SUCCESS' });
      return;
    }
    await dispatch(fetchClientState());
  };

export const removePromoCode = (): AppThunk => async (dispatch) => {
  dispatch({ type: 'REMOVE_PROMO_START' });
  try {
    await dispatch(changeCart(() => sendRemoval().then(expectSuccess)));
  } catch (error) {
    showChangeError(error);
    // The code stays on the screen, as it does in the cart.
    if (error instanceof RequestError) return dispatch(readAfterLoss(error));
  }
  await dispatch(fetchClientState());
};
