// One by one: the package's index would bring all of it into the browser's script.
import { format } from 'date-fns/format';
import { parse } from 'date-fns/parse';
import { Theme } from '../theme/Theme';
import { logError } from './logging';
import { messageOf } from './outsideData';

/** Dates as the active language writes them, in the device's time zone. */

/** Reads a date. A text that is none gives an invalid date. */
export function getDateFromString(text: string): Date | undefined {
  try {
    return parse(text, Theme.dictionary.date.format, new Date(0));
  } catch (error) {
    logError('get date from string error', error);
    return undefined;
  }
}

export function getStringFromMilliseconds(milliseconds: number): string | undefined {
  try {
    return format(milliseconds, Theme.dictionary.date.format);
  } catch (error) {
    logError('get string from milliseconds error', messageOf(error));
    return undefined;
  }
}

/** The date as the server takes it. Throws for a text that is none. */
export const getTimestampFromString = (text: string): string =>
  format(parse(text, Theme.dictionary.date.format, new Date(0)), 'yyyy-MM-dd HH:mm:ss');
