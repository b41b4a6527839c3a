import { rangeEnd } from './slotSettings';
import type { MinuteRange, OrderPeriod } from './types';

/**
 * The times that a guest can choose from on one day. Everything here, periods included, is counted on the restaurant's
 * clocks: as if the epoch had begun when they showed midnight.
 */

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

const floorTo = (unit: number, time: number) => Math.floor(time / unit) * unit;

/** The next minute of the hour that the step divides; the same one if it does. Seconds are dropped. */
function roundUp(time: number, step: number): number {
  const hour = floorTo(HOUR, time);
  const minute = Math.floor((time - hour) / MINUTE);
  return hour + Math.min(Math.ceil(minute / step) * step, 60) * MINUTE;
}

/** The starts of slots one step apart, in minutes. A slot needs its whole step within the period. */
export const stepTimes = (periods: readonly OrderPeriod[], step: number): number[] =>
  periods.flatMap(({ Start, End }) =>
    series(roundUp(Start * 1000, step), floorTo(MINUTE, End * 1000) - step * MINUTE, step),
  );

/** In minutes. */
interface SingleTimesSettings {
  /** What the beginning of a period is rounded up to. */
  readonly step: number;
  /** Between two times. */
  readonly every: number;
  /** Between the times of a day too short for one: they are counted back from its end. None without it. */
  readonly fallback?: number;
}

export function singleTimes(
  periods: readonly OrderPeriod[],
  { step, every, fallback }: SingleTimesSettings,
): number[] {
  const times: number[] = [];
  for (const { Start, End } of periods) {
    const first = roundUp(Start * 1000, step);
    const last = floorTo(MINUTE, End * 1000);
    times.push(...series(roundUp(first, every), last, every));
    if (times.length > 0 || !fallback) continue;
    for (let time = last; time >= first; time -= fallback * MINUTE) times.push(time);
  }
  return times;
}

function series(first: number, last: number, step: number): number[] {
  const times: number[] = [];
  for (let time = first; time <= last; time += step * MINUTE) times.push(time);
  return times;
}

export interface RangeTime {
  readonly time: number;
  readonly end: number;
}

/** The terminal's own parts of every hour: those that begin after the period's start and end within it. */
export function rangeTimes(periods: readonly OrderPeriod[], ranges: readonly MinuteRange[]): RangeTime[] {
  const found: RangeTime[] = [];
  for (const { Start, End } of periods) {
    const first = floorTo(MINUTE, Start * 1000);
    const last = End * 1000;
    for (let hour = floorTo(HOUR, first); hour <= last; hour += HOUR) {
      for (const range of ranges) {
        const time = hour + range.start * MINUTE;
        const end = hour + rangeEnd(range) * MINUTE;
        if (time > first && end <= last) found.push({ time, end });
      }
    }
  }
  return found;
}
