import type { AppAction } from '../../store/types';

export type NotificationsAction = { type: 'UPDATE_NOTIFICATION_VIEWED_DATE'; payload: number };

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
