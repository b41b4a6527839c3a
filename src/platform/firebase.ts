import { NativeModules } from 'react-native';

/**
 * Whether this build carries the configuration files of the push and analytics service.
 * Its packages throw as soon as they are loaded or called without them, so they are loaded only after this check.
 */
export function isFirebaseConfigured(): boolean {
  if (!NativeModules.RNFBAppModule) return false;
  const { getApps } = require('@react-native-firebase/app') as typeof import('@react-native-firebase/app');
  return getApps().length > 0;
}
