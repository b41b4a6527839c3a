import { encode } from 'punycode/';

const CYRILLIC = /[а-яё]/i;

/** One name between the dots of a host, so that a scheme and a port around it stay as they are. */
const LABEL = /[^./:]+/g;

/** The form in which a host with Cyrillic letters is requested. Other hosts stay as they are. */
export function punycode(domain: string): string {
  if (!CYRILLIC.test(domain)) return domain;
  return domain.replace(LABEL, (label) => (isAscii(label) ? label : `xn--${encode(label)}`));
}

const isAscii = (text: string) => [...text].every((letter) => letter <= '\x7f');
