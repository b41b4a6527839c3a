/** A message that the restaurant has sent, to everybody or to one guest. */
export interface ApiNotification {
  ID: string;
  Title: string;
  Body: string;
  /** Seconds since the epoch. */
  Created: number;
  /** To everybody. Where the server doesn't tell, it shows among all, and counts as a personal one. */
  Public?: boolean;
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
  /** The list is empty because it couldn't be read. */
  apiNotificationsFailed: boolean;
}

declare module '../../store/types' {
  interface RootState {
    appNotification: AppNotificationState;
  }
}
