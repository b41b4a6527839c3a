import { fetchAddresses } from '../../addresses/thunks';
import { getPointsSingleTask } from '../../cabinet/points/thunks';
import { authSelector } from '../../cabinet/selectors';
import { checkSignedIn, followSignOut } from '../../cabinet/thunks';
import { readCartAgain } from '../../cart/clientState/readCartAgain';
import { fetchClientState } from '../../cart/clientState/thunks';
import { getApiNotifications } from '../../home/notifications/thunks';
import { fetchData } from '../../menu/thunks';
import { getDiscountAggregatorInfo } from '../../menu/timedDiscounts/thunks';
import { updateTerminalSchedule } from '../../restaurants/terminals/actions';
import { v2terminalScheduleSelector } from '../../restaurants/timing/selectors';
import { changeApplicationBackgroundState } from '../../store/application/actions';
import type { ApplicationState } from '../../store/application/types';
import { restaurantStageSelector } from '../../store/selectors';
import type { AppThunk } from '../../store/types';
import { setStateSource } from './restaurantLoad';
import { oldParts, readConfiguration, readMissingParts } from './restaurantParts';

const MINUTE = 60_000;

/** Minutes away after which menu, cart and addresses are read again. */
const SHORT_ABSENCE = 1;

/** Minutes away after which the server may have forgotten the guest. */
const LONG_ABSENCE = 5;

/** Takes note of a move between foreground and background, and refreshes what may have grown old meanwhile. */
export const onBackgroundStateChanged =
  (next: ApplicationState['backgroundState']): AppThunk<void> =>
  (dispatch, getState) => {
    const { backgroundState, startBackgroundTime } = getState().application;
    if (next === backgroundState) return;

    if (next === 'background') {
      dispatch(readConfiguration());
      dispatch(
        changeApplicationBackgroundState({
          backgroundState: 'background',
          startBackgroundTime: Date.now(),
          timeInBackground: 0,
        }),
      );
      return;
    }

    const timeInBackground = ((Date.now() - startBackgroundTime) / MINUTE).toFixed(2);
    dispatch(
      changeApplicationBackgroundState({
        backgroundState: 'active',
        startBackgroundTime: 0,
        timeInBackground,
      }),
    );
    dispatch(followSignOut());
    dispatch(getDiscountAggregatorInfo());
    const minutes = Number(timeInBackground);
    // One whose load has broken off lacks more than that, and is loaded as a whole when the guest wants it.
    const isThere = restaurantStageSelector(getState()) === 'ready';
    if (isThere && minutes > SHORT_ABSENCE) {
      dispatch(doAfterBackground(minutes > LONG_ABSENCE, fetchData(), fetchClientState()));
    } else {
      dispatch(readMissingParts());
    }
  };

const doAfterBackground =
  (isLong: boolean, readMenu: AppThunk, readCart: AppThunk): AppThunk =>
  async (dispatch, getState) => {
    setStateSource();
    // The order's screen may be open, and so may the point by now.
    if (v2terminalScheduleSelector(getState())?.canOrderNow === false) dispatch(updateTerminalSchedule());
    if (isLong) dispatch(checkSignedIn());
    // First, so that one that was missing is read once.
    const menu = dispatch(readMenu);
    dispatch(readMissingParts(oldParts(getState())));
    // One that is long in coming doesn't keep the cart from being read.
    await menu;
    dispatch(readCart);
    dispatch(getApiNotifications());
    dispatch(fetchAddresses(authSelector(getState())));
  };

/**
 * Whoever has kept the application in view for hours gets what one gets who comes back, and his points as they are.
 * Nothing comes between him and the dish that he is choosing, nor his cart when it can't be read.
 */
export const refreshInView = (): AppThunk<void> => (dispatch, getState) => {
  const isInView = getState().application.backgroundState === 'active';
  if (!isInView || restaurantStageSelector(getState()) !== 'ready') return;
  dispatch(doAfterBackground(true, readMissingParts(['menu']), readCartAgain()));
  if (authSelector(getState())) dispatch(getPointsSingleTask());
};
