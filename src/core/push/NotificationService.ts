import type { PushMessage } from '../../platform/push';

/** A push message as the guest sees it inside the application. */
export interface PushNotice {
  title?: string;
  body?: string;
  image?: string;
}

/** Push messages. Without a service behind it there are none. */
export abstract class NotificationService {
  constructor() {
    if (new.target === NotificationService) {
      throw new TypeError('Cannot construct Notification Service directly');
    }
  }

  static _getName(): string {
    return 'notificationService';
  }

  async requestNotificationPermissions(): Promise<void> {}

  /** Tells the restaurant's server where push messages for this device go. */
  async updateNotificationToken(): Promise<void> {}

  listenTokenRefresh(): void {}

  /** @param _onNotice what is done about a message that has arrived */
  listenForegroundNotifications(_onNotice: (notice: PushNotice) => Promise<void>): void {}

  checkAppOpenedWithNotification(_callback: () => void): void {}

  /** @param _callback is called only when a tap on a notification has started the application */
  checkInitialNotification(_callback?: (message: PushMessage) => void): void {}
}
