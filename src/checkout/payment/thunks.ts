import { fetchClientState } from '../../cart/clientState/thunks';
import type { AppThunk } from '../../store/types';
import { toggleCommentModifier } from '../actions';
import { clientStateOrderFormSelector } from '../orderData/selectors';
import { getOrderPointsAccrual } from '../orderData/thunks';
import { here } from '../placing/keepOrder';
import { getWrittenWishes } from '../placing/wishes';
import { commentModifiersSelector } from '../selectors';

/** What the guest is about to order, as the server holds it now. */
export const refreshOrder = (): AppThunk => async (dispatch) => {
  const reading = dispatch(fetchClientState());
  dispatch(recallWishes());
  dispatch(getOrderPointsAccrual());
  await reading;
};

/** Whoever left the application after an order that came to nothing finds his wishes switched on, as the comment has them. */
const recallWishes = (): AppThunk => async (dispatch, getState) => {
  const written = await getWrittenWishes(here());
  const lines = clientStateOrderFormSelector(getState()).comment.split('\n');
  const chosen = commentModifiersSelector(getState());
  for (const [name, wish] of Object.entries(written)) {
    if (chosen[name] === undefined && lines.includes(wish)) dispatch(toggleCommentModifier(name, wish));
  }
};
