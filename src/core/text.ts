const TAG = /<[^>]+>/g;

/** Where a line ends. */
const BREAK = /<(?:br|\/(?:p|div|li|h\d))\b[^>]*>\s*/gi;

/** What editors write in place of signs, and how it is shown. */
const signs = new Map([
  ['nbsp', ' '],
  ['quot', '"'],
  ['laquo', '"'],
  ['raquo', '"'],
  ['ndash', ' - '],
]);

/** Among markup these must wait until it has been read. */
const signsOfMarkup = new Map([
  ...signs,
  ['amp', '&'],
  ['lt', '<'],
  ['gt', '>'],
  ['#34', '"'],
  ['#39', "'"],
  ['mdash', '—'],
  ['hellip', '…'],
  ['deg', '°'],
  ['times', '×'],
]);

const replaceSigns = (text: string, known: ReadonlyMap<string, string>): string =>
  text.replace(/&(#?\w+);/g, (entity, name: string) => known.get(name) ?? entity);

export const getFirstLetterUppercase = (text: string | null | undefined): string =>
  text ? text.charAt(0).toUpperCase() + text.slice(1) : '';

/** The text without its markup. Behind the last ">" no bracket can close: looking there would take a long time. */
export function cleanTags(text: string): string;
export function cleanTags(text: string | null | undefined): string | null | undefined;
export function cleanTags(text: string | null | undefined) {
  if (!text) return text;
  const end = text.lastIndexOf('>') + 1;
  const words = text.slice(0, end).replace(BREAK, ' ').replace(TAG, '') + text.slice(end);
  return replaceSigns(words, signsOfMarkup);
}

/** Server texts often hold a blank before a full stop. */
const joinFullStop = (text: string) => text.replace(/\s\./, '.');

/** A server text ready to be shown: no markup, no blanks around it, an upper-case first letter. */
export const cleanString = (value: unknown): string | null =>
  typeof value === 'string' ? getFirstLetterUppercase(joinFullStop(cleanTags(value)).trim()) : null;

/** The same, and null where nothing is left to show. */
export const cleanTagsString = (value: unknown): string | null => cleanString(value) || null;

/** A promotion's description, which keeps its markup. */
export const cleanStockDescriptionString = (value: unknown): string | null =>
  typeof value === 'string'
    ? getFirstLetterUppercase(replaceSigns(value, signs).replaceAll(/\s\./g, '.'))
    : null;

export const isStringContainsUppercaseChar = (text: string | null | undefined): boolean =>
  !!text && text !== text.toLowerCase();

export const isStringContainsNumberChar = (text: string | null | undefined): boolean =>
  !!text && /[0-9]/.test(text);
