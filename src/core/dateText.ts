import { parse } from 'date-fns';
import { Theme } from '../theme/Theme';
import { logError } from './logging';

/** Reads a date as the active language writes it. A text that is none gives an invalid date. */
export function getDateFromString(text: string): Date | undefined {
  try {
    return parse(text, Theme.dictionary.date.format, new Date(0));
  } catch (error) {
    logError('get date from string error', error);
    return undefined;
  }
}
