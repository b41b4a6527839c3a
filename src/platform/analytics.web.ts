import type { AnalyticsEvent } from './analytics';
import { record } from './recorder';

export async function logAnalyticsEvent(
  name: AnalyticsEvent,
  params?: Record<string, unknown>,
): Promise<void> {
  record('analytics', name, params);
}

export async function setAnalyticsUser(id: string): Promise<void> {
  record('analytics', 'setUser', id);
}

export async function setAnalyticsProperties(properties: Record<string, string | null>): Promise<void> {
  record('analytics', 'setProperties', properties);
}

export async function getAnalyticsInstanceId(): Promise<string | undefined> {
  return undefined;
}
