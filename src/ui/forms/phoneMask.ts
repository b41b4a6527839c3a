import { getPhoneCountryCode, getPhoneLength, getPhoneString } from '../../theme/phone';

/** What guests type in front of their number out of habit, by the country code that stands there already. */
const habits: Readonly<Record<string, RegExp>> = {
  // No number there begins with the two digits together.
  '+7': /^[78](?=[89])/,
  '+380': /^(380*|8)?0(?=[1-9])/,
};

/**
 * Before these codes of towns and of Kazakhstan's mobile networks, a prefix reads like the code of another town until
 * there is a digit too many.
 */
const doubtfulHabits: Readonly<Record<string, RegExp>> = {
  '+7': /^[78](?=3[04-689]|4[0-2789]|70|747|77[15-8])/,
};

const digitsOf = (text: string) => text.replace(/\D/g, '');

/**
 * A phone number as it reads after the guest has edited its text.
 * @param previous the number before that
 */
export function maskPhone(text: string, previous: string): string {
  const digits = digitsOf(text);
  const before = digitsOf(previous);
  // A whole number takes no further digit, except for one that shows the first to be a prefix.
  if (before.length === getPhoneLength() && isOneDigitMore(digits, before)) {
    const isPrefixed = digits.startsWith(before) && doubtfulHabits[getPhoneCountryCode()]?.test(digits);
    return isPrefixed ? getPhoneString(digits) : previous;
  }
  // A pasted number keeps its last digits, which drops the country code.
  // Whoever deletes loses what he has deleted, and no more.
  if (digits.length < before.length) return getPhoneString(digits);
  return getPhoneString(withoutHabit(digits.slice(-getPhoneLength())));
}

/** A number would else be whole one digit early, and be a stranger's. */
function withoutHabit(digits: string): string {
  const habit = habits[getPhoneCountryCode()];
  const number = habit ? digits.replace(habit, '') : digits;
  return number === digits ? digits : withoutHabit(number);
}

function isOneDigitMore(digits: string, before: string): boolean {
  if (digits.length !== before.length + 1) return false;
  const added = [...digits].findIndex((digit, at) => digit !== before[at]);
  return digits.slice(0, added) + digits.slice(added + 1) === before;
}
