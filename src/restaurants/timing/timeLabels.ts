import type { ZoneTime } from '../../core/zoneTime';
import { Theme } from '../../theme/Theme';

/** "5 января" */
export const getDayAndMonth = ({ day, month }: ZoneTime): string =>
  `${day} ${Theme.dictionary.ofMonth[month]?.toLowerCase()}`;

/** "Сегодня", or "5 января". Both are of the restaurant's zone. */
export function getDayLabel(time: ZoneTime, now: ZoneTime): string {
  const isToday = time.day === now.day && time.month === now.month && time.year === now.year;
  return isToday ? Theme.dictionary.basic.today : getDayAndMonth(time);
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

function getTimeLabel(clock: number): string {
  const time = new Date(clock);
  return `${twoDigits(time.getUTCHours())}:${twoDigits(time.getUTCMinutes())}`;
}

/**
 * "18:30 - 18:40", or "18:30" for a single time. The last slot of a day ends at 24:00. Both are in ms, by the clocks of
 * the restaurant.
 */
export function getSlotLabel(begin: number, end?: number): string {
  if (end === undefined) return getTimeLabel(begin);
  const endLabel = end > begin && getTimeLabel(end) === '00:00' ? '24:00' : getTimeLabel(end);
  return `${getTimeLabel(begin)} - ${endLabel}`;
}
