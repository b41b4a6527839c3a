import { AppConfigService } from '../../core/AppConfigService';
import { Theme } from '../../theme/Theme';
import type { MinuteRange } from './types';

/** How long an order time lasts, in minutes, unless the remote configuration says otherwise. */
export const defaultTimeRangeInterval = 10;

/** A setting in minutes; nothing else can be counted with than whole ones above 0. */
export const wholeMinutes = (value: number | undefined): number | undefined =>
  value !== undefined && Number.isInteger(value) && value > 0 ? value : undefined;

/** The minutes between two order times, which is also how long one lasts on its label. */
export const timeRangeInterval = (): number =>
  wholeMinutes(AppConfigService.getInstance().customTimeRangeInterval) ?? defaultTimeRangeInterval;

/** "Сегодня", or "5 января". Both dates are of the restaurant's zone. */
export function getDayLabel(date: Date, now: Date): string {
  const { basic, ofMonth } = Theme.dictionary;
  if (date.getDate() === now.getDate() && date.getMonth() === now.getMonth()) return basic.today;
  return `${date.getDate()} ${ofMonth[date.getMonth()]?.toLowerCase()}`;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

export const getTimeLabel = (time: Date): string =>
  `${twoDigits(time.getHours())}:${twoDigits(time.getMinutes())}`;

/** 09:30 - 10:00. The last hour of a day ends at 24:00. */
export function getTimeRangeString(hour: number, start: number, end: number): string {
  const endHour = end === 0 && start > 0 ? hour + 1 : hour;
  return `${twoDigits(hour)}:${twoDigits(start)} - ${twoDigits(endHour)}:${twoDigits(end)}`;
}

/** The label of the range that begins at this time, or "error" when none does. */
export function getTimeRangeFor(time: Date, ranges: readonly MinuteRange[]): string {
  const range = ranges.find(({ start }) => start === time.getMinutes());
  return range ? getTimeRangeString(time.getHours(), range.start, range.end) : 'error';
}
