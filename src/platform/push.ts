// biome-ignore lint/correctness/useReactNativePlatformComponents: named everywhere, called on Android only
import { PermissionsAndroid, Platform } from 'react-native';
import { isFirebaseConfigured } from './firebase';

/** A push message as the service delivers it. What is in it comes from outside: read it as such. */
export interface PushMessage {
  notification?: { title?: string; body?: string; android?: { imageUrl?: string } };
  data?: Record<string, unknown>;
}

/** The first Android version (API level) that asks the guest before it shows notifications. */
const ANDROID_WITH_PERMISSION = 33;

/** Asks the guest whether notifications may be shown, if that wasn't decided yet. */
export async function requestPushPermission(): Promise<boolean> {
  const service = connect();
  if (!service) return false;
  if (Platform.OS === 'android') {
    if (Platform.Version < ANDROID_WITH_PERMISSION) return true;
    const answer = await PermissionsAndroid.request('android.permission.POST_NOTIFICATIONS');
    return answer === 'granted';
  }
  const { AuthorizationStatus, requestPermission } = service.sdk;
  const status = await requestPermission(service.messaging, { badge: false });
  return status === AuthorizationStatus.AUTHORIZED || status === AuthorizationStatus.PROVISIONAL;
}

/** The address of this device for push messages; empty where there is none. */
export async function getPushToken(): Promise<string> {
  const service = connect();
  return service ? service.sdk.getToken(service.messaging) : '';
}

export function onPushTokenRefresh(listener: (token: string) => void): void {
  const service = connect();
  service?.sdk.onTokenRefresh(service.messaging, listener);
}

/** Messages that arrive while the guest looks at the application: the system shows nothing of them. */
export function onPushMessage(listener: (message: PushMessage) => void): void {
  const service = connect();
  service?.sdk.onMessage(service.messaging, withoutEmpty(listener));
}

export function onBackgroundPushMessage(listener: (message: PushMessage) => void): void {
  const service = connect();
  service?.sdk.setBackgroundMessageHandler(service.messaging, withoutEmpty(listener));
}

/** Android also reports each notification that the guest swipes away, as a message with nothing in it, not even an id. */
const withoutEmpty =
  (listener: (message: PushMessage) => unknown) =>
  async (message: PushMessage & { messageId?: string }): Promise<void> => {
    if (message.messageId) await listener(message);
  };

/** A tap on a notification that brings the application back from the background. */
export function onPushOpened(listener: (message: PushMessage) => void): void {
  const service = connect();
  service?.sdk.onNotificationOpenedApp(service.messaging, listener);
}

/** The notification whose tap has started the application, if it was started so. */
export async function getLaunchPush(): Promise<PushMessage | undefined> {
  const service = connect();
  return (await service?.sdk.getInitialNotification(service.messaging)) ?? undefined;
}

function connect() {
  if (!isFirebaseConfigured()) return undefined;
  const sdk =
    require('@react-native-firebase/messaging') as typeof import('@react-native-firebase/messaging');
  return { sdk, messaging: sdk.getMessaging() };
}
