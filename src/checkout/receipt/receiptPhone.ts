import { getPhoneCountryCode, getPhoneLength } from '../../theme/phone';
import { Theme } from '../../theme/Theme';

const digitsOf = (value: string): string => value.replace(/\D/g, '');

/** What a guest types of a phone number, as he reads it: the last digits without the country code. */
export function formatPhoneNumber(value: string): string {
  const digits = [...digitsOf(value).slice(-getPhoneLength())];
  return [...Theme.dictionary.phone.maskV2]
    .map((place) => (place === 'x' ? (digits.shift() ?? ' ') : place))
    .join('')
    .replace(/\D+$/, '')
    .trim();
}

/** The whole number of a mobile phone behind the country code. Russian ones begin with 9. */
export function isWholeNumber(value: string): boolean {
  const digits = digitsOf(value);
  return digits.length === getPhoneLength() && (getPhoneCountryCode() !== '+7' || digits.startsWith('9'));
}

/** The number as the server keeps it, with the digits of the country code. */
export const toRecipient = (value: string): string => digitsOf(getPhoneCountryCode()) + digitsOf(value);

/** The same for a number that some servers keep without those digits; empty when it can't get a receipt. */
export function recipientOf(phone: string): string {
  const recipient = toRecipient(formatPhoneNumber(phone));
  return isPhoneRecipient(recipient) ? recipient : '';
}

export const isPhoneRecipient = (recipient: string): boolean =>
  isWholeNumber(digitsOf(recipient).slice(toRecipient('').length));
