import { fetchClientState } from '../../cart/clientState/thunks';
import { messageOf } from '../../core/outsideData';
import { answerInTime } from '../../core/server/answerInTime';
import type { AppThunk } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { getOrderPointsAccrual } from '../orderData/thunks';

/** What the guest is about to order, as the server holds it now. */
export const refreshOrder = (): AppThunk => async (dispatch) => {
  const reading = dispatch(fetchClientState());
  dispatch(getOrderPointsAccrual());
  try {
    await answerInTime(reading);
  } catch (error) {
    showErrorMessage(messageOf(error));
  }
};
