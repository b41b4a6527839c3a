const HOUR = 3_600_000;

/** What calendars and clocks show, whatever the phone's own zone is. January is month 0, Sunday weekday 0. */
export type ZoneTime = ReturnType<typeof fromMillisInZone>;

/** @param hours the zone's offset from UTC. Without one nothing in the answer is a number. */
export function fromMillisInZone(milliseconds: number, hours = Number.NaN) {
  const clocks = new Date(milliseconds + hours * HOUR);
  return {
    year: clocks.getUTCFullYear(),
    month: clocks.getUTCMonth(),
    day: clocks.getUTCDate(),
    weekday: clocks.getUTCDay(),
    minute: clocks.getUTCMinutes(),
  };
}

/** The restaurant server's clock, in ms. `diff` is how far it is ahead of the phone's; null while that is unknown. */
export const serverNow = (diff: number | null | undefined): number => Date.now() + (diff ?? 0);
