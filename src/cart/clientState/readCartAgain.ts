import { getClientState } from '../../core/server/calls/cart';
import { RequestError } from '../../core/server/http';
import type { AppThunk } from '../../store/types';
import { readings } from './readings';
import { fetchClientState } from './thunks';

/** In ms, before each reading of the cart. A phone that has lost its connection often has it back in a moment. */
const READING_PAUSES = [0, 1000, 2000];

/** In ms. A server that doesn't answer at all isn't asked three times. */
const LONGEST_READING = 10_000;

/**
 * For a change whose answer was lost: it may have arrived all the same. Asks until the server answers, but not for long,
 * since the guest is waiting. Without an answer the last state stays, and nobody is told.
 */
export const readCartAgain = (): AppThunk => async (dispatch) => {
  const end = Date.now() + LONGEST_READING;
  for (const pause of READING_PAUSES) {
    if (Date.now() > end) return;
    await new Promise((resolve) => setTimeout(resolve, pause));
    const { begun } = readings;
    const response = await getClientState().catch(() => undefined);
    if (readings.begun > begun) {
      // Whoever has begun to read it meanwhile learns more.
      await readings.current;
      return;
    }
    if (response) return dispatch(fetchClientState(response));
  }
};

/** The same for a change that has failed, if its answer was lost. One that the server has answered hasn't arrived. */
export const readAfterLoss =
  (error: unknown): AppThunk =>
  async (dispatch) => {
    if (error instanceof RequestError && error.status === undefined) await dispatch(readCartAgain());
  };
