import { Theme } from '../../theme/Theme';
import { validateEmail } from './AppValidator';

/** What is wrong with a field's value; null when nothing is. */
type Validator = (value: string | null | undefined) => string | null;

/** The mask lets only digits in, so its length tells whether all of them are there. */
export const phoneValidator: Validator = (value) =>
  value?.length === Theme.dictionary.phone.maskV2.length ? null : Theme.dictionary.input.phoneIncorrect;

export const emailValidator: Validator = (value) =>
  !value || validateEmail(value) ? null : Theme.dictionary.input.emailIncorrect;

export const nameValidator: Validator = (value) => {
  const length = value?.length ?? 0;
  return length >= 2 && length <= 16 ? null : Theme.dictionary.input.nameLength;
};

export const surnameValidator: Validator = (value) =>
  value?.length === 1 ? Theme.dictionary.input.surnameLength : null;
