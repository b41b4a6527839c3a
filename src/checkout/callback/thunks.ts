import { logError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { expectSuccess, ServerFailure } from '../../core/server/answer';
import { setCallbackState } from '../../core/server/calls/cart';
import type { AppThunk } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { countAsOrderChange } from '../orderData/changes';

async function tellServer(isWanted: boolean): Promise<void> {
  const response = await setCallbackState(isWanted);
  if (response.status !== 200) throw new Error('WRONG_VERSION');
  expectSuccess(response);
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
