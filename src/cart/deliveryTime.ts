import { Theme } from '../theme/Theme';

/** Whole minutes, 0 included; nothing when no time is given. */
export const getMinutesFromSeconds = (seconds = 0): number | undefined =>
  seconds > 0 ? Math.floor(seconds / 60) : undefined;

/** The word for hours that goes with the number. */
export function getHoursDescriptionString(hours = 0): string {
  const { exactlyOne, lessThanFive, anyOther } = Theme.dictionary.hourCases;
  if (hours === 0) return '';
  if (hours === 1) return exactlyOne;
  return hours < 5 ? lessThanFive : anyOther;
}
