import type { AppAction } from '../store/types';
import type { OrderHistoryDetail, OrderHistoryPage } from './history/types';
import type { QrAuthCode } from './qr/qrCode';
import type { UserProfile } from './types';

export type CabinetAction =
  | { type: 'GET_PROFILE_SUCCESS' | 'SAVE_PROFILE_SUCCESS'; payload: UserProfile }
  | { type: 'GET_PROFILE_ERROR' | 'FETCH_PRESENTS_ERROR'; error: unknown }
  | { type: 'FETCH_USER_POINTS_SUCCESS'; payload: number }
  | { type: 'FETCH_USER_POINTS_ERROR' | 'REQUEST_QR_CODE_VALUE_ERROR'; payload: string }
  | { type: 'REQUEST_QR_CODE_VALUE_SUCCESS'; payload: QrAuthCode }
  | {
      type: 'ORDER_HISTORY_LOAD_SUCCESS' | 'ORDER_HISTORY_LOAD_MORE_SUCCESS' | 'ORDER_HISTORY_UPDATE_SUCCESS';
      payload: OrderHistoryPage;
    }
  | { type: 'GET_ORDER_DETAIL_SUCCESS'; payload: OrderHistoryDetail }
  /** `isElsewhere`: another tab has done it, and what the server holds may be the next guest's by now. */
  | { type: 'LOGOUT_SUCCESS'; isElsewhere?: boolean };

/** The guest isn't signed in any more. */
export const resetUserAuthCache = (isElsewhere = false): AppAction => ({
  type: 'LOGOUT_SUCCESS',
  isElsewhere,
});

declare module '../store/types' {
  interface FeatureActions {
    cabinet: CabinetAction;
  }
}
