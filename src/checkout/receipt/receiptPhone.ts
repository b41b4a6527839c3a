import { getHomePhone, getPhoneCountryCode, getPhoneLength } from '../../theme/phone';

const digitsOf = (value: string): string => value.replace(/\D/g, '');

/** The whole number of a mobile phone behind the country code. Russian ones begin with 9. */
export function isWholeNumber(value: string): boolean {
  const digits = digitsOf(value);
  return digits.length === getPhoneLength() && (getPhoneCountryCode() !== '+7' || digits.startsWith('9'));
}

/** The number as the server keeps it, with the digits of the country code. */
export const toRecipient = (value: string): string => digitsOf(getPhoneCountryCode()) + digitsOf(value);

/** The same for a number that some servers keep without those digits; empty when it can't get a receipt. */
export function recipientOf(phone: string): string {
  const recipient = toRecipient(getHomePhone(phone));
  return isPhoneRecipient(recipient) ? recipient : '';
}

export const isPhoneRecipient = (recipient: string): boolean =>
  isWholeNumber(digitsOf(recipient).slice(toRecipient('').length));
