/** A message that the restaurant has sent, to everybody or to one guest. */
export interface ApiNotification {
  ID: string;
  Title: string;
  Body: string;
  /** Seconds since the epoch. */
  Created: number;
  /** To everybody. */
  Public: boolean;
  /** The guest has read it; for personal ones only. */
  Viewed: boolean;
}

export const notificationFilterType = { ALL: 0, PUBLIC: 1, PERSONAL: 2 } as const;

export interface AppNotificationState {
  /** The newest first. */
  apiNotifications: readonly ApiNotification[];
  /** A `notificationFilterType`. */
  apiNotificationsFilter: number;
  /** `Created` of the newest public one that the guest has seen. */
  apiNotificationsViewed: number;
}

declare module '../../store/types' {
  interface RootState {
    appNotification: AppNotificationState;
  }
}
