import { logError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { expectSuccess } from '../../core/server/answer';
import { setCallbackState } from '../../core/server/calls/cart';
import type { AppThunk } from '../../store/types';

/** Tells the server whether the guest wants a call that confirms the order. */
export const changeCallbackState =
  (isWanted: boolean): AppThunk =>
  async (dispatch) => {
    dispatch({ type: 'CHANGE_CALLBACK_STATE_START', payload: isWanted });
    try {
      const response = await setCallbackState(isWanted);
      if (response.status !== 200) throw new Error('WRONG_VERSION');
      expectSuccess(response);
      dispatch({ type: 'CHANGE_CALLBACK_STATE_SUCCESS', payload: isWanted });
    } catch (error) {
      const message = messageOf(error);
      logError('changeCallbackState', message);
      dispatch({ type: 'CHANGE_CALLBACK_STATE_ERROR', payload: message });
    }
  };
