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
  | { type: 'INIT_FAIL'; error?: string }
  | { type: 'DATA_FETCH_ERROR'; error?: string }
  | { type: 'DELIVERY_TIME_SUCCESS'; averageDeliveryTime: AverageDeliveryTime }
  | { type: 'RESTAURANT_SELECTED'; restaurant: string; domain: string; organizationId?: string }
  | { type: 'INIT_SESSION'; session: string; isAuth: boolean }
  | { type: 'POST_CODE_SUCCESS'; isAuth: boolean }
  | { type: 'USER_TIME_DIFF_SUCCESS'; diff: number }
  | { type: 'NETWORK_CONNECTION_CHANGE'; isConnected: boolean }
  | { type: 'GET_POINTS_ENUMS_SUCCESS'; pointEnums: Readonly<Record<string, number>> }
  | { type: 'CHANGE_BLOCK_SCREEN_LOADER_STATE'; payload: boolean };
