import { logAnalyticsEvent } from './analytics';

it('keeps the last events for tests, and no more', async () => {
  for (let value = 0; value < 1000; value++) await logAnalyticsEvent('purchase', { value });

  const events = window.recordedEvents ?? [];
  expect(events.at(-1)).toEqual({ service: 'analytics', name: 'purchase', data: { value: 999 } });
  expect(events.length).toBeLessThan(1000);
});
