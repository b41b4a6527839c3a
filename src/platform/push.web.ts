import { onPageEvent } from './pageEvents';
import type { PushMessage } from './push';

export async function requestPushPermission(): Promise<boolean> {
  return false;
}

export async function getPushToken(): Promise<string> {
  return '';
}

export function onPushTokenRefresh(listener: (token: string) => void): void {
  onPageEvent('pushToken', listener);
}

export function onPushMessage(listener: (message: PushMessage) => void): void {
  onPageEvent('pushMessage', listener);
}

export function onBackgroundPushMessage(listener: (message: PushMessage) => void): void {
  onPageEvent('backgroundPushMessage', listener);
}

export function onPushOpened(listener: (message: PushMessage) => void): void {
  onPageEvent('pushOpened', listener);
}

let launchPush: PushMessage | undefined;
onPageEvent<PushMessage>('launchPush', (message) => {
  launchPush = message;
});

export async function getLaunchPush(): Promise<PushMessage | undefined> {
  return launchPush;
}
