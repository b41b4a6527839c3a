import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Dimensions, Platform } from 'react-native';

export type SystemName = 'ios' | 'android' | 'web';

export const systemName = Platform.OS as SystemName;
export const isIOS = Platform.OS === 'ios';

/** Known for iPads only. */
export const isTablet = Platform.OS === 'ios' && Platform.isPad;

const screen = Dimensions.get('screen');

/** iPhones with a home indicator are more than twice as tall as wide; those with a home button never are. */
export const hasNotch =
  isIOS && !isTablet && Math.max(screen.width, screen.height) > 2 * Math.min(screen.width, screen.height);

export const deviceModel = Device.modelName ?? '';
export const deviceName = Device.deviceName ?? '';

export const systemVersion = Device.osVersion ?? '';
/** The version in the system's own counting: on Android the API level. */
export const systemLevel = String(Platform.Version);

/** The application's name as the guest sees it on the home screen. */
export const appName = Application.applicationName ?? '';
export const bundleId = Application.applicationId ?? '';
/** Version and build number. */
export const appVersion = `${Application.nativeApplicationVersion}.${Application.nativeBuildVersion}`;

/** Tells this device from all others; empty for as long as an iPhone hasn't been unlocked since it was started. */
export async function deviceId(): Promise<string> {
  return isIOS ? ((await Application.getIosIdForVendorAsync()) ?? '') : Application.getAndroidId();
}
