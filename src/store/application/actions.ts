import type { AppAction } from '../types';
import type { ApplicationState, AverageDeliveryTime } from './types';

/** Recorded route changes. */
export const NAVIGATE = 'Navigation/NAVIGATE';

export type BackgroundRecord = Pick<
  ApplicationState,
  'backgroundState' | 'startBackgroundTime' | 'timeInBackground'
>;

export type ApplicationAction =
  | { type: 'SET_DEBUG_MODE'; payload: boolean }
  | { type: 'SET_CURRENT_MENU_GROUP_ID'; payload: string | null | undefined }
  | { type: typeof NAVIGATE; routeName: string }
  | { type: 'Navigation/BACK' }
  | ({ type: 'CHANGE_BACKGROUND_STATE' } & BackgroundRecord)
  /** The restaurant's id goes along when it was its load that failed. */
  | { type: 'INIT_FAIL'; payload?: string; restaurantId?: string }
  | { type: 'DELIVERY_TIME_SUCCESS'; averageDeliveryTime: AverageDeliveryTime }
  | { type: 'RESTAURANT_SELECTED'; restaurant: string; domain: string; organizationId?: string }
  | { type: 'INIT_SESSION'; session?: string; isAuth: boolean }
  | { type: 'POST_CODE_SUCCESS'; isAuth: boolean }
  | { type: 'USER_TIME_DIFF_SUCCESS'; diff: number }
  | { type: 'NETWORK_CONNECTION_CHANGE'; isConnected: boolean }
  | { type: 'GET_POINTS_ENUMS_SUCCESS'; pointEnums?: Readonly<Record<string, number>> }
  | { type: 'CHANGE_BLOCK_SCREEN_LOADER_STATE'; payload: boolean };

/** The guest enters: the application's screens take the place of the start's. */
export const showHomeScreen = (): AppAction => ({ type: 'SHOW_HOME_SCREEN' });

export const onAppStarted = (): AppAction => ({ type: 'ON_SHOW_MAIN_NAVIGATOR' });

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

export const initializeCompleted = (): AppAction => ({ type: 'APPLICATION_INITIALIZE_SUCCESS' });

/** Ordering without signing in. */
export const fastBuy = (): AppAction => ({ type: 'SKIP_AUTHENTICATION' });

export const setProfileWasSended = (): AppAction => ({ type: 'PROFILE_WAS_POSTED' });

export const toggleMenuCompact = (): AppAction => ({ type: 'TOGGLE_MENU_COMPACT' });

export const changeConnectionState = (isConnected: boolean): AppAction => ({
  type: 'NETWORK_CONNECTION_CHANGE',
  isConnected,
});

export const startBlur = (): AppAction => ({ type: 'START_BLUR' });

export const stopBlur = (): AppAction => ({ type: 'STOP_BLUR' });

export const navigateTo = (routeName: string): AppAction => ({ type: NAVIGATE, routeName });
