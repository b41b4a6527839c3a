import { TZDate } from '@date-fns/tz';

/** The fixed zone that many hours east of UTC; west of it for a negative number. */
function timezoneFromOffset(hours: number): string {
  const minutes = Math.round(Math.abs(hours) * 60);
  const [hour, minute] = [Math.floor(minutes / 60), minutes % 60].map((part) =>
    String(part).padStart(2, '0'),
  );
  return `${hours < 0 ? '-' : '+'}${hour}:${minute}`;
}

/**
 * An instant whose fields (day, hour …) read as clocks in that zone show them, whatever the phone's own zone is.
 * Without an offset it is an invalid date.
 */
export const fromMillisInZone = (milliseconds: number, hours: number | undefined): TZDate =>
  new TZDate(hours === undefined ? Number.NaN : milliseconds, timezoneFromOffset(hours ?? 0));

/** The restaurant server's clock, in ms. `diff` is how far it is ahead of the phone's; null while that is unknown. */
export const serverNow = (diff: number | null | undefined): number => Date.now() + (diff ?? 0);
