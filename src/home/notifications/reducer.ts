import type { AppAction } from '../../store/types';
import { type AppNotificationState, notificationFilterType } from './types';

const initialState: AppNotificationState = {
  apiNotifications: [],
  apiNotificationsFilter: notificationFilterType.ALL,
  apiNotificationsViewed: 0,
};

export function appNotification(state = initialState, _action: AppAction): AppNotificationState {
  return state;
}
