import { Theme } from '../../theme/Theme';

const atom = String.raw`[^<>()[\]\\.,;:\s@"]+`;
const local = String.raw`(?:${atom}(?:\.${atom})*|".+")`;
const domain = String.raw`(?:\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})`;
const EMAIL = new RegExp(`^${local}@${domain}$`);

export const validateEmail = (text: string | null | undefined): boolean =>
  EMAIL.test((text ?? '').toLowerCase());

/** An address as it was meant: keyboards that complete it put a blank after it. */
export const cleanEmail = (typed: string): string => typed.replace(/\s/g, '');

/** Eleven digits, or as many behind a "+". */
export const validatePhone = (text: string): boolean => text.length === (text.startsWith('+') ? 12 : 11);

/** The whole number of a mobile phone, without the country code. */
export const validatePhoneMask = (text: string | null | undefined): boolean =>
  text?.length === Theme.dictionary.phone.maskV2.length && text.startsWith('9');
