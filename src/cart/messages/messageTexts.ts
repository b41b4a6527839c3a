import { cleanTags } from '../../core/text';

/** The ways to write a line break. A text is split at one of them: those of the others are only markup. */
const LINE_BREAKS = ['<br />', '<br>', '<br/>'];

/** A message of the server as guests read it, line by line; empty when there is nothing to read. */
export function messageLines(text: string): string[] {
  // A blank after the tag would stand at the beginning of the line.
  const plain = text.replace('<b> ', '').replace('<b>', '').replace('</b>', '');
  if (!cleanTags(plain).trim()) return [];
  const lineBreak = LINE_BREAKS.find((one) => plain.includes(one));
  return (lineBreak ? plain.split(lineBreak) : [plain]).map((line) => cleanTags(line));
}

const DOMAIN = /\.(рф|ru|com)/;
/** No address holds a blank, a quotation mark or a tag. */
const BETWEEN_WORDS = /[\s<>"«»]+/;
/** Its group is the word without the brackets and the punctuation around it. */
const PUNCTUATED = /^\(*(.*[^.,:;!?)]).*/;
/** An address of a page may hold an "@" too, but never before its first slash. */
const E_MAIL = /^[^/]*@/;

/** The first web address in a message of the server, which may leave out how it is opened. */
export function extractLink(text: string): string | undefined {
  const word = text.split(BETWEEN_WORDS).find((one) => DOMAIN.test(one) && !E_MAIL.test(one));
  if (!word) return undefined;
  const address = word.replace(PUNCTUATED, '$1');
  return /^https?:\/\//.test(address) ? address : `https://${address}`;
}
