const TAG = /<[^>]+>/g;

export const getFirstLetterUppercase = (text: string | null | undefined): string =>
  text ? text.charAt(0).toUpperCase() + text.slice(1) : '';

/** The text without its markup. Behind the last ">" no bracket can close: looking there would take a long time. */
export function cleanTags(text: string): string;
export function cleanTags(text: string | null | undefined): string | null | undefined;
export function cleanTags(text: string | null | undefined) {
  if (!text) return text;
  const end = text.lastIndexOf('>') + 1;
  return text.slice(0, end).replace(TAG, '') + text.slice(end);
}

/** Server texts often hold a blank before a full stop. */
const joinFullStop = (text: string) => text.replace(/\s\./, '.');

/** A server text ready to be shown: no markup, no blanks around it, an upper-case first letter. */
export const cleanString = (value: unknown): string | null =>
  typeof value === 'string' ? getFirstLetterUppercase(cleanTags(joinFullStop(value).trim())) : null;

/** The same, and null where nothing is left to show. */
export const cleanTagsString = (value: unknown): string | null => cleanString(value) || null;

/** A promotion's description, which keeps its markup. */
export const cleanStockDescriptionString = (value: unknown): string | null =>
  typeof value === 'string' ? getFirstLetterUppercase(joinFullStop(value)) : null;

export const isStringContainsUppercaseChar = (text: string | null | undefined): boolean =>
  !!text && text !== text.toLowerCase();

export const isStringContainsNumberChar = (text: string | null | undefined): boolean =>
  !!text && /[0-9]/.test(text);
