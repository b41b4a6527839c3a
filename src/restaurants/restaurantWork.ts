import type { AppDispatch, AppThunk, RootState } from '../store/types';

/** How many loads have begun in this run. The last one is the restaurant that the guest has chosen. */
let loads = 0;

/**
 * Work for one restaurant that takes its time. Once another load has begun, what is still on its way belongs to a
 * restaurant that the guest has left: it comes to nothing, so that two restaurants never mix in the store.
 */
export interface RestaurantWork {
  /** Also guards the work that is dispatched with it, down to its last action. */
  dispatch: AppDispatch;
  /** Waits for a step. Rejects when another load has begun meanwhile. */
  wait<T>(step: Promise<T>): Promise<T>;
  isOvertaken(): boolean;
}

export function beginLoad(dispatch: AppDispatch, getState: () => RootState): RestaurantWork {
  loads += 1;
  return workForRestaurant(dispatch, getState);
}

/** Work for the restaurant that is selected now. */
export function workForRestaurant(dispatch: AppDispatch, getState: () => RootState): RestaurantWork {
  const load = loads;
  const isOvertaken = () => load !== loads;

  const guarded = (action: AppThunk<unknown> | Parameters<AppDispatch>[0]) => {
    // Settles, since whoever waits may have something to put in order afterwards.
    if (isOvertaken()) return Promise.resolve();
    return typeof action === 'function' ? action(guarded as AppDispatch, getState) : dispatch(action);
  };

  return {
    dispatch: guarded as AppDispatch,
    isOvertaken,
    async wait(step) {
      const result = await step;
      if (isOvertaken()) throw new Error('Another restaurant has been selected');
      return result;
    },
  };
}
