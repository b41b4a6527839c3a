import { showRemark } from '../../cart/dialogs';
import { partialPayPointsSelector } from '../../cart/selectors';
import { updateTerminalSchedule } from '../../restaurants/terminals/actions';
import type { AppThunk } from '../../store/types';
import { changeAverageDelayMessage } from '../actions';
import { partialPayEnabledSelector } from '../partialPay/selectors';
import { resetPartialPayUsedPoints } from '../partialPay/thunks';
import { averageDelayMessageSelector, orderLoadingSelector } from '../selectors';

/** In ms. The screen comes to rest first. */
const WARNING_DELAY = 600;

/** The guest has come to the order screen, or back to it. */
export const onOrderScreenShown = (): AppThunk<void> => (dispatch, getState) => {
  // Without its type or its points the order says nothing.
  dispatch({ type: 'RESTAURANT_NEEDED', parts: ['orderType'] });
  dispatch(updateTerminalSchedule());
  // Points are chosen on the payment screen, for the order as it was then. One that is on its way is paid with them.
  const arePointsUsed = partialPayEnabledSelector(getState()) && partialPayPointsSelector(getState()) > 0;
  if (arePointsUsed && !orderLoadingSelector(getState())) dispatch(resetPartialPayUsedPoints());
  if (!averageDelayMessageSelector(getState())) return;
  setTimeout(() => {
    const message = averageDelayMessageSelector(getState());
    if (message) showRemark(message, () => dispatch(changeAverageDelayMessage()));
  }, WARNING_DELAY);
};
