import type { AppDispatch, AppMiddleware, AppThunk, RootState } from './types';

/**
 * Work with the store takes its time, and guests change the restaurant meanwhile. Each piece of work therefore belongs
 * to the restaurant for which it began: once the load of another one has started, whatever it still dispatches comes
 * to nothing, so that two restaurants never mix in the store. The few that outlive a change say so.
 */

/** How many starts and loads have begun in this run. The last one leads to the restaurant that the guest has chosen. */
let loads = 0;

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

export interface RestaurantWork {
  /** Also binds the work that is dispatched with it, down to its last action. */
  dispatch: AppDispatch;
  /** Waits for a step. Rejects when another load has begun meanwhile. */
  wait<T>(step: Promise<T>): Promise<T>;
  /** For effects outside the store, which nothing else keeps back. */
  isOvertaken(): boolean;
}

/** The way to a restaurant: from now on all earlier work is overtaken. */
export function beginLoad(dispatch: AppDispatch, getState: () => RootState): RestaurantWork {
  loads += 1;
  return beginWork(dispatch, getState);
}

/** Work for the restaurant that is selected now. */
export function beginWork(dispatch: AppDispatch, getState: () => RootState): RestaurantWork {
  const load = loads;
  const isOvertaken = () => load !== loads;

  const bound = (action: AppThunk<unknown> | Parameters<AppDispatch>[0]) => {
    if (isWork(action) && outliving.has(action)) return dispatch(action);
    // Settles, since whoever waits may have something to put in order afterwards.
    if (isOvertaken()) return Promise.resolve();
    return isWork(action) ? action(bound as AppDispatch, getState) : dispatch(action);
  };

  return {
    dispatch: bound as AppDispatch,
    isOvertaken,
    async wait(step) {
      const result = await step;
      if (isOvertaken()) throw new Error('Another restaurant has been selected');
      return result;
    },
  };
}
