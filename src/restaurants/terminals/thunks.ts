import { fetchClientState } from '../../cart/clientState/thunks';
import { onError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { getDiscountAggregatorInfo } from '../../menu/timedDiscounts/thunks';
import { beginWork, outlivesRestaurant } from '../../store/restaurantWork';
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
      work.dispatch({ type: 'RESTAURANT_NEEDED', parts: ['promotions'] });
      setTimeout(() => {
        work.dispatch({ type: 'RESTAURANT_NEEDED', parts: ['menu'] });
        work.dispatch(getDiscountAggregatorInfo());
      }, MENU_DELAY);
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
