export interface RecordedEvent {
  service: 'analytics' | 'appMetrica' | 'mindbox';
  name: string;
  data?: unknown;
}

/** Enough for any one journey; older events make room, so that a page left open doesn't grow. */
const CAPACITY = 300;

/** What a phone would have reported to outside services. A browser reports nothing: it keeps the last events for tests. */
export const recordedEvents: RecordedEvent[] = [];

export function record(service: RecordedEvent['service'], name: string, data?: unknown): void {
  recordedEvents.push({ service, name, data });
  if (recordedEvents.length > CAPACITY) recordedEvents.shift();
}

declare global {
  interface Window {
    recordedEvents?: RecordedEvent[];
  }
}
window.recordedEvents = recordedEvents;
