import { logError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { answerOf } from '../../core/server/answer';
import { getActions } from '../../core/server/calls/content';
import { getRestaurantSettingsV2 } from '../../core/server/calls/restaurants';
import type { ServerResult } from '../../core/server/types';
import type { AppThunk } from '../../store/types';
import { readSettings } from '../readers/settings';
import type { RestaurantSettings } from '../types';
import { getActiveActions } from './activity';
import { readPromotions } from './promotions';

/** The tag of promotions that have a banner on the home screen. */
const BANNER = 'ev_banner_left';

/** Keeps the promotions that run now. False when they can't be read: those known stay. */
export const fetchActions =
  (response: ServerResult, settings: RestaurantSettings | undefined): AppThunk<boolean> =>
  (dispatch) => {
    try {
      if (!settings) throw new Error('The restaurant has no settings');
      const activeActions = getActiveActions(readPromotions(answerOf(response)), settings);
      const banners = activeActions.filter(({ Tags }) => Tags.some(({ LabelKey }) => LabelKey === BANNER));
      dispatch({ type: 'FETCH_ACTIONS_SUCCESS', banners, activeActions });
      return true;
    } catch (error) {
      logError('get actions error', messageOf(error));
      dispatch({ type: 'FETCH_ACTIONS_ERROR', payload: messageOf(error) });
      return false;
    }
  };

/** Reads those that run now, and the restaurant's clocks with them: summer time may have come or gone. */
export const refreshPromotions = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  try {
    const [promotions, answer] = await Promise.all([getActions(), getRestaurantSettingsV2()]);
    const settings = readSettings(answerOf(answer));
    if (settings?.GMT !== undefined) dispatch({ type: 'RESTAURANT_CLOCKS_READ', GMT: settings.GMT });
    return dispatch(fetchActions(promotions, settings));
  } catch {
    return false;
  }
};
