import { countAsOrderChange } from '../checkout/orderData/changes';
import { onOrderEvent } from '../checkout/placing/keepOrder';
import { ServerFailure } from '../core/server/answer';
import { RequestError } from '../core/server/http';
import { withTimeLimit } from '../platform/timeLimit';
import type { AppThunk } from '../store/types';
import { readCartAgain } from './clientState/readCartAgain';
import { fetchClientState } from './clientState/thunks';

/** In ms, from a change to the look whether it has arrived. That leaves time to find it before the guest is told. */
const LOOK_DELAY = 10_000;

/**
 * Every change that a guest makes of his cart goes through this, and his order waits for it. It ends when guests
 * don't wait any longer; an answer that comes after that still counts, and the cart is read then.
 *
 * Rejects unless the server has taken the change: with `ServerFailure` after a refusal, with `RequestError` when no
 * answer came. Whoever calls tells the guest at once, since his order doesn't go out then.
 * @param answer rejects unless the server has taken the change
 * @param find for a change that mustn't be made twice: what has come of it, when the cart shows that it has arrived
 */
export const changeCart =
  <T>(answer: Promise<T>, find?: () => T | undefined): AppThunk<Promise<T>> =>
  async (dispatch) => {
    let isKnown = false;
    const outcome = (find ? dispatch(lookFor(answer, find)) : answer).finally(() => {
      isKnown = true;
    });
    // One whose answer was lost is no longer looked for in a cart that he has changed himself.
    const onTaken = () => dispatch(onOrderEvent('other dishes'));
    const onLate = () => {
      onTaken();
      dispatch(fetchClientState());
    };
    try {
      const change = await countAsOrderChange(outcome, onLate);
      onTaken();
      return change;
    } catch (error) {
      throw isKnown ? error : new RequestError();
    }
  };

/** The request may have arrived without an answer. A guest who reads of a failure would order the dish twice. */
const lookFor =
  <T>(answer: Promise<T>, find: () => T | undefined): AppThunk<Promise<T>> =>
  async (dispatch) => {
    try {
      return await withTimeLimit(answer, LOOK_DELAY, 'No answer');
    } catch (error) {
      if (error instanceof ServerFailure) throw error;
      await dispatch(readCartAgain());
      return find() ?? answer;
    }
  };
