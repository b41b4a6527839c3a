import { isFirebaseConfigured } from './firebase';

/** The analytics service's standard events that are reported. */
export type AnalyticsEvent =
  | 'app_open'
  | 'screen_view'
  | 'add_to_cart'
  | 'remove_from_cart'
  | 'view_cart'
  | 'begin_checkout'
  | 'purchase'
  | 'refund';

export async function logAnalyticsEvent(
  name: AnalyticsEvent,
  params?: Record<string, unknown>,
): Promise<void> {
  const service = connect();
  // The package types each event by a signature of its own; as plain text the name passes for all of them.
  await service?.sdk.logEvent(service.analytics, name as string, params);
}

export async function setAnalyticsUser(id: string): Promise<void> {
  const service = connect();
  await service?.sdk.setUserId(service.analytics, id);
}

export async function setAnalyticsProperties(properties: Record<string, string | null>): Promise<void> {
  const service = connect();
  await service?.sdk.setUserProperties(service.analytics, properties);
}

/** The analytics service's name for this installation, if it has one. */
export async function getAnalyticsInstanceId(): Promise<string | undefined> {
  const service = connect();
  return (await service?.sdk.getAppInstanceId(service.analytics)) ?? undefined;
}

function connect() {
  if (!isFirebaseConfigured()) return undefined;
  const sdk =
    require('@react-native-firebase/analytics') as typeof import('@react-native-firebase/analytics');
  return { sdk, analytics: sdk.getAnalytics() };
}
