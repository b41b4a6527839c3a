import type { AppAction } from '../types';
import type { ApplicationState } from './types';

export type BackgroundRecord = Pick<
  ApplicationState,
  'backgroundState' | 'startBackgroundTime' | 'timeInBackground'
>;

export type ApplicationAction =
  | { type: 'SET_DEBUG_MODE'; payload: boolean }
  | { type: 'SET_CURRENT_MENU_GROUP_ID'; payload: string | null | undefined }
  | ({ type: 'CHANGE_BACKGROUND_STATE' } & BackgroundRecord)
  /** The restaurant's id goes along when it was its load that failed. */
  | { type: 'INIT_FAIL'; payload?: string; restaurantId?: string }
  | { type: 'RESTAURANT_SELECTED'; restaurant: string; domain: string; organizationId?: string }
  | { type: 'INIT_SESSION'; session?: string; isAuth: boolean }
  | { type: 'USER_TIME_DIFF_SUCCESS'; diff: number }
  | { type: 'GET_POINTS_ENUMS_SUCCESS'; pointEnums?: Readonly<Record<string, number>> }
  | { type: 'CHANGE_BLOCK_SCREEN_LOADER_STATE'; payload: boolean };

/** The guest enters: the application's screens take the place of the start's. */
export const showHomeScreen = (): AppAction => ({ type: 'SHOW_HOME_SCREEN' });

export const changeApplicationBackgroundState = (record: BackgroundRecord): AppAction => ({
  type: 'CHANGE_BACKGROUND_STATE',
  ...record,
});

export const removeInitFail = (): AppAction => ({ type: 'REMOVE_INIT_FAIL' });

export const setCurrentMenuGroupId = (payload?: string | null): AppAction => ({
  type: 'SET_CURRENT_MENU_GROUP_ID',
  payload,
});

export const showAppRatingRequest = (): AppAction => ({ type: 'SHOW_APP_RATING_REQUEST' });

/** Covers every screen, so that nothing can be touched, until it is called with false. */
export const changeBlockLoaderState = (payload: boolean): AppAction => ({
  type: 'CHANGE_BLOCK_SCREEN_LOADER_STATE',
  payload,
});
