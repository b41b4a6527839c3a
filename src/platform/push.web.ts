import { onDelivery } from './delivery';
import type { PushMessage } from './push';

export async function requestPushPermission(): Promise<boolean> {
  return false;
}

export async function getPushToken(): Promise<string> {
  return '';
}

export function onPushTokenRefresh(listener: (token: string) => void): void {
  onDelivery('pushToken', listener);
}

export function onPushMessage(listener: (message: PushMessage) => void): void {
  onDelivery('pushMessage', listener);
}

export function onBackgroundPushMessage(listener: (message: PushMessage) => void): void {
  onDelivery('backgroundPushMessage', listener);
}

export function onPushOpened(listener: (message: PushMessage) => void): void {
  onDelivery('pushOpened', listener);
}

let launchPush: PushMessage | undefined;
onDelivery<PushMessage>('launchPush', (message) => {
  launchPush = message;
});

export async function getLaunchPush(): Promise<PushMessage | undefined> {
  return launchPush;
}
