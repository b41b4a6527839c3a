import { fetchAddresses } from '../../addresses/thunks';
import { authSelector } from '../../cabinet/selectors';
import { followSignOut } from '../../cabinet/thunks';
import { fetchClientState } from '../../cart/clientState/thunks';
import { getApiNotifications } from '../../home/notifications/thunks';
import { fetchData } from '../../menu/thunks';
import { getDiscountAggregatorInfo } from '../../menu/timedDiscounts/thunks';
import { changeApplicationBackgroundState } from '../../store/application/actions';
import { updateConfig } from '../../store/application/thunks';
import type { ApplicationState } from '../../store/application/types';
import type { AppThunk } from '../../store/types';
import { setStateSource } from './restaurantLoad';

const MINUTE = 60_000;

/** Minutes away after which menu, cart and addresses are read again. */
const SHORT_ABSENCE = 1;

/** Takes note of a move between foreground and background, and refreshes what may have grown old meanwhile. */
export const onBackgroundStateChanged =
  (next: ApplicationState['backgroundState']): AppThunk<void> =>
  (dispatch, getState) => {
    const { backgroundState, startBackgroundTime, dataLoaded } = getState().application;
    if (next === backgroundState) return;

    if (next === 'background') {
      dispatch(updateConfig());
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
    if (dataLoaded && Number(timeInBackground) > SHORT_ABSENCE) dispatch(doAfterBackground());
  };

const doAfterBackground = (): AppThunk => async (dispatch, getState) => {
  setStateSource();
  // A menu that is long in coming doesn't keep the cart from being read.
  await dispatch(fetchData());
  dispatch(fetchClientState());
  dispatch(fetchAddresses(authSelector(getState())));
  dispatch(getApiNotifications());
};
