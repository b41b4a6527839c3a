import { readings } from '../../cart/clientState/readings';
import { logError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { expectSuccess, ServerFailure } from '../../core/server/answer';
import { answerInTime } from '../../core/server/answerInTime';
import { setCallbackState } from '../../core/server/calls/cart';
import { allowDisableCallbackSelector } from '../../store/selectors';
import type { AppThunk } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { countAsOrderChange } from '../orderData/changes';
import { lastWithout } from '../orderData/OrderDataSync';
import { callbackStateSelector } from '../selectors';

async function tellServer(isWanted: boolean): Promise<void> {
  const response = await setCallbackState(isWanted);
  if (response.status !== 200) throw new Error('WRONG_VERSION');
  expectSuccess(response);
  lastWithout.UserOrderedCallback = readings.begun;
}

/** Tells the server whether the guest wants a call that confirms the order. */
export const changeCallbackState =
  (isWanted: boolean): AppThunk =>
  async (dispatch) => {
    dispatch({ type: 'CHANGE_CALLBACK_STATE_START', payload: isWanted });
    try {
      await countAsOrderChange(tellServer(isWanted));
      dispatch({ type: 'CHANGE_CALLBACK_STATE_SUCCESS', payload: isWanted });
    } catch (error) {
      const message = messageOf(error);
      logError('changeCallbackState', message);
      const isRefused = error instanceof ServerFailure && message;
      showErrorMessage(isRefused ? message : Theme.dictionary.warnings.networkRequestError);
      dispatch({ type: 'CHANGE_CALLBACK_STATE_ERROR', payload: message });
    }
  };

/**
 * The guest goes on with an answer that the restaurant hasn't taken, and sees it chosen: it is sent again before his order.
 * He has read of the failure, so another one keeps him from nothing.
 */
export const insistOnCallback = (): AppThunk => async (dispatch, getState) => {
  const isWanted = callbackStateSelector(getState());
  const isUntold = allowDisableCallbackSelector(getState()) && !getState().order.callbackEnabled;
  if (!isUntold || isWanted === null) return;
  try {
    await answerInTime(tellServer(isWanted));
    dispatch({ type: 'CHANGE_CALLBACK_STATE_SUCCESS', payload: isWanted });
  } catch (error) {
    logError('insistOnCallback', messageOf(error));
  }
};
