import type { AppDispatch } from '../store/types';

/** Push messages. Without a service behind it there are none. */
export abstract class NotificationService {
  static _getName(): string {
    return 'notificationService';
  }

  async requestNotificationPermissions(): Promise<void> {}

  listenForegroundNotifications(_dispatch: AppDispatch): void {}
}
