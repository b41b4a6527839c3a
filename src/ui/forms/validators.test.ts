import { Theme } from '../../theme/Theme';
import { validateEmail, validatePhone, validatePhoneMask } from './AppValidator';
import { emailValidator, nameValidator, phoneValidator, surnameValidator } from './fieldValidators';

test.each([
  [
    true,
    ['anna@example.com', 'Anna.K@EXAMPLE.com', 'анна@example.com', '"a b"@example.com', 'a@[300.1.1.1]'],
  ],
  [
    false,
    ['', 'anna', 'anna@example', 'a..b@example.com', '.a@example.com', 'a.@example.com', 'a b@example.com'],
  ],
  [
    false,
    ['a@example.c', 'a@пример.рф', 'a@example.com ', 'a@b@example.com', 'a@example.com\nb@example.com'],
  ],
])('an e-mail address: %s', (expected, texts) => {
  expect(texts.filter((text) => validateEmail(text) !== expected)).toEqual([]);
});

test('phone numbers with and without the country code', () => {
  const numbers = ['79123456789', '89123456789', '+79123456789', '+7912345678', '380501234567', '9123456789'];
  expect(numbers.map(validatePhone)).toEqual([true, true, true, false, false, false]);
  expect(['912 345-67-89', '812 345-67-89', '912 345-67-8', undefined].map(validatePhoneMask)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

const { emailIncorrect, nameLength, phoneIncorrect, surnameLength } = Theme.dictionary.input;

test.each([
  ['phone', phoneValidator, { '812 345-67-89': null, '912 345-67-8': phoneIncorrect, '': phoneIncorrect }],
  ['e-mail', emailValidator, { '': null, 'a@b.ru': null, 'a@b': emailIncorrect }],
  ['name', nameValidator, { Я: nameLength, Яна: null, ' Ян': null, [`${'а'.repeat(17)}`]: nameLength }],
  ['surname', surnameValidator, { '': null, О: surnameLength, Ли: null, ['а'.repeat(40)]: null }],
])('what is wrong with a %s', (_, validator, expected) => {
  const found = Object.keys(expected).map((value) => [value, validator(value)]);
  expect(Object.fromEntries(found)).toEqual(expected);
});
