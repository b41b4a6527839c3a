import { isValid } from 'date-fns/isValid';
import { getDateFromString } from '../../theme/dateText';
import { Theme } from '../../theme/Theme';

/**
 * A date as it reads after the guest has edited its text: the separators come and go by themselves.
 * @param previous the text before that
 */
export function maskDate(text: string, previous: string): string {
  const { format, separator } = Theme.dictionary.date;
  const added = text.startsWith(previous) ? text.slice(previous.length) : '';
  // A pasted date may come without separators. It reads as if it had been typed.
  if (added.length > 1) return [...added].reduce((shown, key) => maskDate(shown + key, shown), previous);

  const isTyping = previous === '' || text.length > previous.length;
  if (isTyping && text.endsWith(separator)) return previous;

  let masked = '';
  for (const [at, character] of [...text].entries()) {
    if (format[at] !== separator) {
      masked += character;
      if (isTyping && format[at + 1] === separator) masked += separator;
    } else if (isTyping) {
      if (character !== separator) masked += masked.endsWith(separator) ? character : separator + character;
    } else {
      const isLast = at === text.length - 1 && character === separator;
      if (!isLast) masked += separator;
    }
  }
  return masked.includes(separator + separator) ? '' : masked;
}

/** Nobody who orders is older than that. */
const EARLIEST = new Date(1920, 0, 1);

/** What is wrong with a whole date as a birthday; null when nothing is. */
export function birthdayError(text: string, now: number): string | null {
  const { dateInputError, invalidBirthdayError } = Theme.dictionary.input;
  const date = getDateFromString(text);
  if (!isValid(date)) return dateInputError;
  return date < EARLIEST || date.getTime() > now ? invalidBirthdayError : null;
}
