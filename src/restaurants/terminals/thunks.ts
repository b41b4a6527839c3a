import { fetchClientState } from '../../cart/clientState/thunks';
import { onError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { answerOf } from '../../core/server/answer';
import { getActions } from '../../core/server/calls/content';
import { getDiscountTime, getMenu, getNomenclatureGroups } from '../../core/server/calls/menu';
import { getRestaurantSettingsV2 } from '../../core/server/calls/restaurants';
import { onDataLoaded } from '../../menu/thunks';
import { getDiscountAggregatorInfo } from '../../menu/timedDiscounts/thunks';
import { beginWork, outlivesRestaurant } from '../../store/restaurantWork';
import type { AppThunk } from '../../store/types';
import { fetchActions } from '../promotions/thunks';
import { readSettings } from '../readers/settings';
import { updateTerminalSchedule } from './actions';

/** In ms. Several changes in a row end in one busy moment less for the server. */
const MENU_DELAY = 800;

/** The server knows of another terminal for the order: reads again what may differ from terminal to terminal. */
export const doAfterTerminalChanged = () =>
  outlivesRestaurant(async (dispatch, getState) => {
    const work = beginWork(dispatch, getState);
    dispatch({ type: 'UPDATE_DATA_AFTER_TERMINAL_CHANGED_START' });
    try {
      await work.wait(work.dispatch(fetchClientState()));
      work.dispatch(updateTerminalSchedule());
      work.dispatch(refreshPromotions());
      setTimeout(() => work.dispatch(refreshMenu()), MENU_DELAY);
    } catch (error) {
      if (!work.isOvertaken()) {
        onError('doAfterTerminalChanged error', messageOf(error));
        dispatch({ type: 'INIT_FAIL', payload: messageOf(error) });
      }
    } finally {
      // The guest needn't wait for the menu: until the new one arrives, the old one is nearly right.
      dispatch({ type: 'UPDATE_DATA_AFTER_TERMINAL_CHANGED_FINISHED' });
    }
  });

const refreshPromotions = (): AppThunk => async (dispatch) => {
  try {
    const [promotions, settings] = await Promise.all([getActions(), getRestaurantSettingsV2()]);
    dispatch(fetchActions(promotions, readSettings(answerOf(settings))));
  } catch {
    // Those of the last terminal stay.
  }
};

const refreshMenu = (): AppThunk => async (dispatch) => {
  try {
    const [menu, discountTime, groups] = await Promise.all([
      getMenu(),
      // The menu doesn't depend on them.
      getDiscountTime().catch(() => undefined),
      getNomenclatureGroups(),
    ]);
    dispatch(onDataLoaded(menu, groups));
    if (discountTime) dispatch(getDiscountAggregatorInfo(discountTime));
  } catch {
    // The last menu stays.
  }
};
