import type { AppAction } from '../../store/types';
import type { ApiNotification } from './types';

export type NotificationsAction =
  | { type: 'SET_API_NOTIFICATIONS'; payload: readonly ApiNotification[]; isFailed: boolean }
  | { type: 'CHANGE_NOTIFICATION_FILTER_TYPE'; payload: number }
  | { type: 'UPDATE_NOTIFICATION_VIEWED_DATE'; payload: number }
  | { type: 'ON_NOTIFICATION_SCREEN_OPEN' };

/** The guest looks at the notifications: they are no longer new. */
export const onNotificationsScreenOpened = (): AppAction => ({ type: 'ON_NOTIFICATION_SCREEN_OPEN' });

/** @param payload a `notificationFilterType` */
export const changeNotificationFilter = (payload: number): AppAction => ({
  type: 'CHANGE_NOTIFICATION_FILTER_TYPE',
  payload,
});

/** @param date server time of the newest notification that the guest has seen, in seconds */
export const updateReducerNotificationsViewedDate = (date: number): AppAction => ({
  type: 'UPDATE_NOTIFICATION_VIEWED_DATE',
  payload: date,
});

declare module '../../store/types' {
  interface FeatureActions {
    notifications: NotificationsAction;
  }
}
