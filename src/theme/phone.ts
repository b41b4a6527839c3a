import { language } from './language';

/** How many digits a phone number has after the country code. Changes with the language. */
export const getPhoneLength = (): number => language.dictionary.phone.placeholder.split('x').length - 1;

export const getPhoneCountryCode = (): string => language.dictionary.phone.code;

/** The number without the signs that only help to read it. "+" stays. */
const cleanPhoneString = (phone: string): string => phone.replace(/[\s()-]/g, '');

/** The last digits of a number, however it is written, as guests read them: 79991234567 is shown as 999 123-45-67. */
export function getPhoneString(phone: string | null | undefined): string {
  const digits = [...(phone ?? '').replace(/\D/g, '').slice(-getPhoneLength())];
  let shown = '';
  for (const place of language.dictionary.phone.maskV2) {
    if (digits.length === 0) break;
    shown += place === 'x' ? digits.shift() : place;
  }
  return shown;
}

/** The same, but nothing for another country's number: here its last digits are a stranger's. */
export function getHomePhone(phone: string): string {
  const digits = phone.replace(/\D/g, '');
  const code = getPhoneCountryCode();
  // Servers may leave out the first digits of the code, and Russians write an 8 in its place.
  const isHome =
    code.endsWith(digits.slice(0, -getPhoneLength())) || (code === '+7' && /^8[1-9]\d{9}$/.test(digits));
  return isHome ? getPhoneString(phone) : '';
}

/** The number that the server expects, made from what the guest typed behind the country code. */
export const getExportPhone = (phone: string): string =>
  (getPhoneCountryCode().replace('+', '') + cleanPhoneString(phone)).trim();
