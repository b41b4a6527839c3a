import { fetchClientState } from '../../cart/clientState/thunks';
import { onError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { answerOf } from '../../core/server/answer';
import { getActions } from '../../core/server/calls/content';
import { getDiscountTime, getMenu, getNomenclatureGroups } from '../../core/server/calls/menu';
import { getRestaurantSettingsV2 } from '../../core/server/calls/restaurants';
import { beginMenuReading } from '../../menu/readings';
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

/** Promotions that run now, with the restaurant's clocks: summer time may have come or gone. */
export const refreshPromotions = (): AppThunk => async (dispatch) => {
  try {
    const [promotions, answer] = await Promise.all([getActions(), getRestaurantSettingsV2()]);
    const settings = readSettings(answerOf(answer));
    if (settings?.GMT !== undefined) dispatch({ type: 'RESTAURANT_CLOCKS_READ', GMT: settings.GMT });
    dispatch(fetchActions(promotions, settings));
  } catch {
    // Those of the last terminal stay.
  }
};

/** In ms, after each failure. With the last point's menu guests order what this one doesn't have. */
const REPEAT_PAUSES = [3000, 15_000];

const refreshMenu =
  ([pause, ...pauses] = REPEAT_PAUSES): AppThunk =>
  async (dispatch) => {
    const counts = beginMenuReading();
    try {
      const [menu, discountTime, groups] = await Promise.all([
        getMenu(),
        // The menu doesn't depend on them.
        getDiscountTime().catch(() => undefined),
        getNomenclatureGroups(),
      ]);
      if (counts()) dispatch(onDataLoaded(menu, groups));
      if (discountTime) dispatch(getDiscountAggregatorInfo(discountTime));
    } catch {
      if (pause) setTimeout(() => dispatch(refreshMenu(pauses)), pause);
    }
  };
