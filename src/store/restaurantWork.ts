import { latest } from '../core/latest';
import type { AppDispatch, AppMiddleware, AppThunk, RootState } from './types';

/**
 * Work with the store takes its time, and guests change the restaurant meanwhile. Each piece of work therefore belongs
 * to the restaurant for which it began: once the load of another one has started, whatever it still dispatches comes
 * to nothing, so that two restaurants never mix in the store. The few that outlive a change say so.
 */

/** For the starts and loads of this run. The last one leads to the restaurant that the guest has chosen. */
const begin = latest();
let isLatest = begin();

const outliving = new WeakSet<AppThunk<unknown>>();

/**
 * Work of the whole run: the start, a change of restaurant, signing in. Also right for work whose end takes back a
 * sign of waiting that a change of restaurant leaves standing.
 */
export function outlivesRestaurant<Result>(thunk: AppThunk<Result>): AppThunk<Result> {
  outliving.add(thunk);
  return thunk;
}

/** Runs what is dispatched as a function, bound to the restaurant of the moment. */
export const workMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action: unknown) => {
    if (!isWork(action)) return next(action as Parameters<typeof next>[0]);
    return action(outliving.has(action) ? dispatch : beginWork(dispatch, getState).dispatch, getState);
  };

const isWork = (action: unknown): action is AppThunk<unknown> => typeof action === 'function';

/**
 * Binds work to something that may end earlier, such as the stay of a guest: as soon as it isn't wanted any more,
 * whatever it dispatches comes to nothing, and so does the work that it has started, down to the last action.
 */
export function bind(dispatch: AppDispatch, getState: () => RootState, isWanted: () => boolean): AppDispatch {
  const bound = (action: AppThunk<unknown> | Parameters<AppDispatch>[0]) => {
    if (isWork(action) && outliving.has(action)) return dispatch(action);
    // Settles, since whoever waits may have something to put in order afterwards.
    if (!isWanted()) return Promise.resolve();
    return isWork(action) ? action(bound as AppDispatch, getState) : dispatch(action);
  };
  return bound as AppDispatch;
}

/** Gives what tells whether the guest is still with the restaurant that he is with now. */
export const followRestaurant = (): (() => boolean) => isLatest;

export type RestaurantWork = ReturnType<typeof beginWork>;

/** The way to a restaurant: from now on all earlier work is overtaken. */
export function beginLoad(dispatch: AppDispatch, getState: () => RootState): RestaurantWork {
  isLatest = begin();
  return beginWork(dispatch, getState);
}

/** Work for the restaurant that is selected now. */
export function beginWork(dispatch: AppDispatch, getState: () => RootState) {
  const isWanted = isLatest;
  return {
    dispatch: bind(dispatch, getState, isWanted),
    /** For effects outside the store, which nothing else keeps back. */
    isOvertaken: () => !isWanted(),
    /** Waits for a step. Rejects when another load has begun meanwhile. */
    async wait<T>(step: Promise<T>): Promise<T> {
      const result = await step;
      if (!isWanted()) throw new Error('Another restaurant has been selected');
      return result;
    },
  };
}
