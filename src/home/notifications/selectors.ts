import { createSelector } from 'reselect';
import type { RootState } from '../../store/types';
import { type ApiNotification, notificationFilterType } from './types';

export const allApiNotificationsSelector = ({ appNotification }: RootState): readonly ApiNotification[] =>
  appNotification.apiNotifications;

/** A `notificationFilterType`. */
export const notificationFilterTypeSelector = ({ appNotification }: RootState): number =>
  appNotification.apiNotificationsFilter;

/** The notifications that the guest wants to see. */
export const notificationsSelector = createSelector(
  [allApiNotificationsSelector, notificationFilterTypeSelector],
  (notifications, filter): readonly ApiNotification[] => {
    if (filter === notificationFilterType.ALL) return notifications;
    return notifications.filter(({ Public }) => Public === (filter === notificationFilterType.PUBLIC));
  },
);

/** How many the guest hasn't seen. The server keeps that for personal ones, the device for the others. */
export const notificationsCountSelector = createSelector(
  [allApiNotificationsSelector, ({ appNotification }: RootState) => appNotification.apiNotificationsViewed],
  (notifications, viewed): number =>
    notifications.filter(({ Public, Created, Viewed }) => (Public ? Created > viewed : !Viewed)).length,
);
