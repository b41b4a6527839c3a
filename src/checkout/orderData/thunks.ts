import { updateClientState } from '../../cart/clientState/thunks';
import { messageOf } from '../../core/outsideData';
import { answerInTime } from '../../core/server/answerInTime';
import type { AppThunk } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { areChangesRead, areChangesTaken } from './changes';

/**
 * For the press on the order button: ends when the server has everything that the guest has said of his order, and
 * the store holds what has come of it. False when a part of it is lost, and the guest has been told so: then nothing
 * may be ordered.
 */
export const haveAllChangesArrived = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  do {
    if (!(await areChangesTaken())) return false;
    if (!areChangesRead() && !(await dispatch(readChanges()))) return false;
    // The guest may have changed more meanwhile.
  } while (!areChangesRead());
  return true;
};

const readChanges = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const failure = await answerInTime(dispatch(updateClientState())).catch(messageOf);
  if (failure) showErrorMessage(failure);
  return !failure;
};
