import { createHash } from 'node:crypto';

/** The id of a demo record. The same words give the same id in every run, so that carts and links outlive a restart. */
export function idOf(...words: readonly string[]): string {
  const hash = createHash('sha1').update(words.join('/')).digest('hex');
  // The version and variant digits of a name-based UUID.
  return `${hash.slice(0, 8)}-${hash.slice(8, 12)}-5${hash.slice(13, 16)}-a${hash.slice(17, 20)}-${hash.slice(20, 32)}`;
}
