import { logError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { answerOf } from '../../core/server/answer';
import type { ServerResult } from '../../core/server/types';
import type { AppThunk } from '../../store/types';
import type { RestaurantSettings } from '../types';
import { getActiveActions } from './activity';
import { readPromotions } from './promotions';

/** The tag of promotions that have a banner on the home screen. */
const BANNER = 'ev_banner_left';

/** Keeps the promotions that run now. When they can't be read, those known stay. */
export const fetchActions =
  (response: ServerResult, settings: RestaurantSettings | undefined): AppThunk<void> =>
  (dispatch) => {
    try {
      if (!settings) throw new Error('The restaurant has no settings');
      const activeActions = getActiveActions(readPromotions(answerOf(response)), settings);
      const banners = activeActions.filter(({ Tags }) => Tags.some(({ LabelKey }) => LabelKey === BANNER));
      dispatch({ type: 'FETCH_ACTIONS_SUCCESS', banners, activeActions });
    } catch (error) {
      logError('get actions error', messageOf(error));
      dispatch({ type: 'FETCH_ACTIONS_ERROR', payload: messageOf(error) });
    }
  };
