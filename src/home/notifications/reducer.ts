import type { AppAction } from '../../store/types';
import { type AppNotificationState, notificationFilterType } from './types';

const initialState: AppNotificationState = {
  apiNotifications: [],
  apiNotificationsFilter: notificationFilterType.ALL,
  apiNotificationsViewed: 0,
  apiNotificationsFailed: false,
};

/** A change of restaurant leaves it all, until that one has answered. */
export function appNotification(state = initialState, action: AppAction): AppNotificationState {
  switch (action.type) {
    case 'SET_API_NOTIFICATIONS':
      return { ...state, apiNotifications: action.payload, apiNotificationsFailed: action.isFailed };
    case 'CHANGE_NOTIFICATION_FILTER_TYPE':
      return state.apiNotificationsFilter === action.payload
        ? state
        : { ...state, apiNotificationsFilter: action.payload };
    case 'UPDATE_NOTIFICATION_VIEWED_DATE':
      return { ...state, apiNotificationsViewed: action.payload };
    default:
      return state;
  }
}
