// One by one: the package's index would bring all of it into the browser's script.
import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parse } from 'date-fns/parse';
import { language } from './language';

/** Dates as the active language writes them, in the device's time zone. */

/** Reads a date. A text that is none gives an invalid date. */
export const getDateFromString = (text: string): Date =>
  parse(text, language.dictionary.date.format, new Date(0));

/** Nothing for a number that is no date. */
export const getStringFromMilliseconds = (
  milliseconds: number,
  pattern: string = language.dictionary.date.format,
): string | undefined => (isValid(milliseconds) ? format(milliseconds, pattern) : undefined);

/** When something happened, by the server's clock. Nothing where it doesn't tell. */
export const getStringFromSeconds = (seconds: number, pattern?: string): string | undefined =>
  seconds > 0 ? getStringFromMilliseconds(seconds * 1000, pattern) : undefined;

/** The date as the server takes it. Throws for a text that is none. */
export const getTimestampFromString = (text: string): string =>
  format(getDateFromString(text), 'yyyy-MM-dd HH:mm:ss');
