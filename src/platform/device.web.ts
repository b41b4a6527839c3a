import Constants from 'expo-constants';
import * as Device from 'expo-device';
import type { SystemName } from './device';

export const systemName: SystemName = 'web';
export const isIOS = false;
export const isTablet = false;
export const hasNotch = false;

export const deviceModel = Device.modelName ?? Device.osName ?? '';
/** The browser's name: a page isn't told what the guest calls the device. */
export const deviceName = Constants.deviceName ?? '';

export const systemVersion = Device.osVersion ?? '';
export const systemLevel = systemVersion;

export const appName = Constants.expoConfig?.name ?? '';
export const bundleId = '';
export const appVersion = Constants.expoConfig?.version ?? '';

const ID_KEY = 'deviceId';

/** A random id that this browser keeps: browsers have none of their own. */
const id = storedId();

function storedId(): string {
  const fresh = Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) =>
    byte.toString(16).padStart(2, '0'),
  ).join('');
  try {
    const known = localStorage.getItem(ID_KEY);
    if (known) return known;
    localStorage.setItem(ID_KEY, fresh);
  } catch {
    // Storage is closed to this page: the id lasts as long as the page.
  }
  return fresh;
}

export async function deviceId(): Promise<string> {
  return id;
}
