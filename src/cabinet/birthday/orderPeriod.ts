import type { BirthdayPresentsSettings, CalendarDay, OrderDateRange } from './types';

type Period = Pick<BirthdayPresentsSettings, 'CanOrderFrom' | 'CanOrderTo'>;

/** A longer period isn't told by its days. */
const MOST_DAYS = 31;

/** How far away the period is in which the present can be ordered; null where there is none. */
export function getCanOrderDateRange({ CanOrderFrom, CanOrderTo }: Period): OrderDateRange | null {
  if (CanOrderFrom === null) return null;
  const now = Date.now();
  return { from: CanOrderFrom - now, to: CanOrderTo === null ? undefined : CanOrderTo - now };
}

/**
 * The days of the period, by the device's calendar. Null when they are too many or end before they begin; nothing
 * where a bound is missing.
 */
export function getCanOrderDateRangeArray({
  CanOrderFrom,
  CanOrderTo,
}: Period): readonly CalendarDay[] | null | undefined {
  if (CanOrderFrom === null || CanOrderTo === null) return undefined;
  const first = calendarDay(new Date(CanOrderFrom));
  // The end is the first moment that doesn't belong to the period.
  const last = calendarDay(new Date(CanOrderTo - 1));
  const days: CalendarDay[] = [];
  while (days.length < MOST_DAYS) {
    const day = calendarDay(new Date(first.year, first.month, first.day + days.length));
    days.push(day);
    if (day.day === last.day && day.month === last.month) return days;
  }
  return null;
}

const calendarDay = (date: Date): CalendarDay => ({
  day: date.getDate(),
  month: date.getMonth(),
  year: date.getFullYear(),
});
