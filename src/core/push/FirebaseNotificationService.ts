import { isIOS } from '../../platform/device';
import { updateNotificationPermissionStatus, updateToken } from '../../platform/mindbox';
import {
  getLaunchPush,
  getPushToken,
  onBackgroundPushMessage,
  onPushMessage,
  onPushOpened,
  onPushTokenRefresh,
  type PushMessage,
  requestPushPermission,
} from '../../platform/push';
import { DeviceService } from '../DeviceService';
import { globals } from '../globals';
import { Injector } from '../Injector';
import { onError } from '../logging';
import { asRecord, asText, messageOf } from '../outsideData';
import { AnalyticsService } from '../reporting/AnalyticsService';
import { postPushNotificationToken, removePushNotificationToken } from '../server/calls/device';
import { NotificationService, type PushNotice } from './NotificationService';

const ignore = () => undefined;

/**
 * Both the start and the load of a restaurant may run again and ask for the same listeners;
 * a second set would show every message twice. The push token is worth as much as an address: it is never logged.
 */
export class FirebaseNotificationService extends NotificationService {
  private listensToTokens = false;
  private listensToMessages = false;

  override async requestNotificationPermissions(): Promise<void> {
    try {
      if (await requestPushPermission()) updateNotificationPermissionStatus(true).catch(ignore);
    } catch (error) {
      console.error('requestNotificationPermissions error', error);
    }
  }

  override async updateNotificationToken(): Promise<void> {
    try {
      const token = await getPushToken();
      if (token) updateToken(token).catch(ignore);
      await register(token);
    } catch {
      // No messages until the next load of a restaurant, which tries again.
    }
  }

  override listenTokenRefresh(): void {
    if (this.listensToTokens) return;
    this.listensToTokens = true;
    onPushTokenRefresh((token) => void register(token).catch(ignore));
  }

  override listenForegroundNotifications(onNotice: (notice: PushNotice) => Promise<void>): void {
    if (this.listensToMessages) return;
    this.listensToMessages = true;
    const listener = (tag: string, imageOf: (message: PushMessage) => unknown) => {
      return async (message: PushMessage) => {
        try {
          Injector.get(AnalyticsService).onNotificationForeground();
          await onNotice(readNotice(message, imageOf(message)));
        } catch (error) {
          onError(tag, messageOf(error));
        }
      };
    };
    onPushMessage(listener('onMessage exception', isIOS ? imageInData : imageForAndroid));
    onBackgroundPushMessage(listener('setBackgroundMessageHandler exception', imageInData));
  }

  override checkAppOpenedWithNotification(_callback: () => void): void {
    onPushOpened(ignore);
  }

  override async checkInitialNotification(callback?: (message: PushMessage) => void): Promise<void> {
    const message = await getLaunchPush().catch(ignore);
    if (!message) return;
    Injector.get(AnalyticsService).onNotificationOpen();
    callback?.(message);
  }
}

/** Without a token the server forgets the device. */
async function register(token: string): Promise<void> {
  globals.debug.pushNotificationToken = token;
  const deviceInfo = await DeviceService.getDeviceInfo();
  await (token ? postPushNotificationToken(token, deviceInfo) : removePushNotificationToken(deviceInfo));
}

const imageInData = ({ data }: PushMessage) => asRecord(data?.fcm_options).image;
const imageForAndroid = ({ notification }: PushMessage) => notification?.android?.imageUrl;

const readNotice = ({ notification }: PushMessage, image: unknown): PushNotice => ({
  title: asText(notification?.title),
  body: asText(notification?.body),
  image: asText(image),
});
