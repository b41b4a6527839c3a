import { bind } from '../store/restaurantWork';
import type { AppThunk, RootState } from '../store/types';

/**
 * Tells later whether the guest for whom something has begun is still there. What was asked for one guest must never
 * reach the next.
 */
export function followGuest(getState: () => RootState): () => boolean {
  const { departures } = getState().cabinet;
  return () => getState().cabinet.departures === departures;
}

/** Ties work to the guest of the moment: once he has left, whatever it still dispatches comes to nothing. */
export const guestWork =
  <Result>(work: AppThunk<Result>): AppThunk<Result> =>
  (dispatch, getState) =>
    work(bind(dispatch, getState, followGuest(getState)), getState);
