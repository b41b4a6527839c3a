import { isSameDay } from 'date-fns/isSameDay';
import { Theme } from '../../theme/Theme';

/** "5 января" */
export const getDayAndMonth = (date: Date): string =>
  `${date.getDate()} ${Theme.dictionary.ofMonth[date.getMonth()]?.toLowerCase()}`;

/** "Сегодня", or "5 января". Both dates are of the restaurant's zone. */
export function getDayLabel(date: Date, now: Date): string {
  return isSameDay(date, now) ? Theme.dictionary.basic.today : getDayAndMonth(date);
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

function getTimeLabel(clock: number): string {
  const time = new Date(clock);
  return `${twoDigits(time.getUTCHours())}:${twoDigits(time.getUTCMinutes())}`;
}

/**
 * "18:30 - 18:40", or "18:30" for a single time. The last slot of a day ends at 24:00. Both are in ms, by the clocks of
 * the restaurant: a day has hundreds of slots, and on Android a date with a zone of its own takes long to make.
 */
export function getSlotLabel(begin: number, end?: number): string {
  if (end === undefined) return getTimeLabel(begin);
  const endLabel = end > begin && getTimeLabel(end) === '00:00' ? '24:00' : getTimeLabel(end);
  return `${getTimeLabel(begin)} - ${endLabel}`;
}
