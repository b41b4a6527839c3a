import { countUntilKnown, sendInTurn } from '../checkout/orderData/changes';
import { onCartChanged } from '../checkout/placing/keepOrder';
import { ServerFailure } from '../core/server/answer';
import { RequestError } from '../core/server/http';
import type { AppThunk } from '../store/types';
import { readCartAgain } from './clientState/readCartAgain';
import { fetchClientState } from './clientState/thunks';
import { cartProductsSelector } from './selectors';

/** A dish that is taken out must find the unit that was added a moment before. */
const inTurn = sendInTurn();

/**
 * Every change that a guest makes of his cart goes through this, and his order waits for it. It ends when guests
 * don't wait any longer; an answer that comes after that still counts, and the cart is read then.
 *
 * Rejects unless the server has taken the change: with `ServerFailure` after a refusal, with `RequestError` when no
 * answer came. Whoever calls tells the guest at once, since his order doesn't go out then.
 * @param send rejects unless the server has taken the change. It waits for the changes before it
 * @param only.line the id of the one that changes: it waits for no other
 * @param only.find for an add, which waits for none. It mustn't be made twice, and ends only when its fate is known: what
 * has come of it, when the cart shows that it has arrived without an answer
 */
export const changeCart =
  <T>(
    send: () => Promise<T>,
    { line, find }: { line?: string; find?: () => T | undefined } = {},
  ): AppThunk<Promise<T>> =>
  async (dispatch, getState) => {
    let isKnown = false;
    const answer = () =>
      send().finally(() => {
        isKnown = true;
      });
    // Adds take none out.
    const onTaken = () => !find && dispatch(onCartChanged());
    const onLate = () => {
      onTaken();
      dispatch(fetchClientState());
    };
    try {
      const change = find
        ? await countUntilKnown(dispatch(lookFor(answer(), find)))
        : await inTurn(answer, onLate, line);
      onTaken();
      return change;
    } catch (error) {
      const reason = isKnown ? error : new RequestError();
      // It may have emptied the cart, which would otherwise tell that his order was taken.
      const isWholeCart = cartProductsSelector(getState()).every(({ ID }) => !line || ID === line);
      if (reason instanceof RequestError && isWholeCart) onTaken();
      throw reason;
    }
  };

/** The request may have arrived without an answer. A guest who reads of a failure would order the dish twice. */
const lookFor =
  <T>(answer: Promise<T>, find: () => T | undefined): AppThunk<Promise<T>> =>
  async (dispatch) => {
    try {
      return await answer;
    } catch (error) {
      if (error instanceof ServerFailure) throw error;
      await dispatch(readCartAgain());
      const change = find();
      if (change === undefined) throw error;
      return change;
    }
  };
