import { getPhoneLength, getPhoneString } from '../../theme/phone';

const digitsOf = (text: string) => text.replace(/\D/g, '');

/**
 * A phone number as it reads after the guest has edited its text.
 * @param previous the number before that
 */
export function maskPhone(text: string, previous: string): string {
  const digits = digitsOf(text);
  const before = digitsOf(previous);
  // A whole number takes no further digit. A pasted one keeps its last digits, which drops the country code.
  if (before.length === getPhoneLength() && isOneDigitMore(digits, before)) return previous;
  return getPhoneString(digits);
}

function isOneDigitMore(digits: string, before: string): boolean {
  if (digits.length !== before.length + 1) return false;
  const added = [...digits].findIndex((digit, at) => digit !== before[at]);
  return digits.slice(0, added) + digits.slice(added + 1) === before;
}
