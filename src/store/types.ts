import type { MiddlewareAPI } from 'redux';
import type { DeviceAction } from '../core/DeviceService';
import type { ActionTypes } from './actionTypes';
import type { ApplicationAction } from './application/actions';
import type { ApplicationState } from './application/types';
import type { DeviceInfoState } from './deviceInfo/types';

/** The store's slices. A feature adds its own where it describes it. */
export interface RootState {
  application: ApplicationState;
  deviceInfo: DeviceInfoState;
}

/** Actions with fields. A feature adds the union of its own where it describes them. */
export interface FeatureActions {
  application: ApplicationAction;
  deviceInfo: DeviceAction;
}

/** Everything that can be dispatched as a plain action. */
export type AppAction = FeatureActions[keyof FeatureActions] | { type: ActionTypes };

/** Work with the store that may take its time: dispatching it gives its result. */
export type AppThunk<Result = Promise<void>> = (dispatch: AppDispatch, getState: () => RootState) => Result;

export interface AppDispatch {
  <Result>(thunk: AppThunk<Result>): Result;
  /** The state is changed when this returns, unless a middleware holds the action back. */
  (action: AppAction): Promise<void>;
}

/** Passes an action on, replaces it, or keeps it from the reducers by not calling `next`. */
export type AppMiddleware = (
  store: MiddlewareAPI<AppDispatch, RootState>,
) => (next: (action: AppAction) => unknown) => (action: AppAction) => unknown;
