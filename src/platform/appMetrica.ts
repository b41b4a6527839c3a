import AppMetrica, { Attributes, UserProfile } from '@appmetrica/react-native-analytics';
import { NativeModules } from 'react-native';

export interface AppMetricaService {
  reportEvent(name: string): void;
  reportEventWithParams(name: string, params: Record<string, unknown>): void;
  setUserProfile(profile: Record<string, string | number | boolean>): void;
}

/** Absent in builds that have no key for the service. */
export const appMetrica: AppMetricaService | undefined = activate(process.env.EXPO_PUBLIC_APPMETRICA_KEY);

function activate(apiKey: string | undefined): AppMetricaService | undefined {
  if (!apiKey || !NativeModules.AppMetrica) return undefined;
  // Where the guest is and which links are opened is not the service's business.
  AppMetrica.activate({ apiKey, locationTracking: false, appOpenTrackingEnabled: false });
  return {
    reportEvent: (name) => AppMetrica.reportEvent(name),
    reportEventWithParams: (name, params) => AppMetrica.reportEvent(name, params),
    setUserProfile: (profile) => AppMetrica.reportUserProfile(asAttributes(profile)),
  };
}

function asAttributes(profile: Record<string, string | number | boolean>): UserProfile {
  const attributes = new UserProfile();
  for (const [key, value] of Object.entries(profile)) {
    if (typeof value === 'string') attributes.apply(Attributes.customString(key).withValue(value));
    else if (typeof value === 'number') attributes.apply(Attributes.customNumber(key).withValue(value));
    else attributes.apply(Attributes.customBoolean(key).withValue(value));
  }
  return attributes;
}
