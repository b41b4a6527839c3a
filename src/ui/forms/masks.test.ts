import { Theme } from '../../theme/Theme';
import { birthdayError, maskDate } from './birthdayMask';
import { maskPhone } from './phoneMask';

afterEach(() => Theme.setActiveLanguage('RU'));

/** What a field shows after each of these texts has stood in it. */
const typeAll = (mask: (text: string, previous: string) => string, texts: readonly string[]) =>
  texts.reduce((shown, text) => mask(text, shown), '');

/** A guest who presses one key after the other. */
const type = (mask: (text: string, previous: string) => string, keys: string, from = '') =>
  [...keys].reduce((shown, key) => mask(shown + key, shown), from);

test.each([
  ['digits fall into groups, none of which is begun before its first digit', type(maskPhone, '912'), '912'],
  ['the fourth digit begins the next group', type(maskPhone, '9123'), '912 3'],
  ['a deleted digit takes its separator along', maskPhone('912 ', '912 3'), '912'],
  ['whatever is no digit is dropped', type(maskPhone, '9a1-2 3'), '912 3'],
  ['a whole number takes no more digits', type(maskPhone, '91234567891'), '912 345-67-89'],
  ['nor one in its middle', maskPhone('912 5345-67-89', '912 345-67-89'), '912 345-67-89'],
  ['a pasted number loses its country code', maskPhone('+7 (912) 345-67-89', ''), '912 345-67-89'],
  ['also over another number', maskPhone('+79876543210', '912 345-67-89'), '987 654-32-10'],
  [
    'a typed prefix goes, so that the number is whole with its last digit',
    type(maskPhone, '8900123456'),
    '900 123-45-6',
  ],
  ['also as the country code', type(maskPhone, '+79001234567'), '900 123-45-67'],
  ['and of a pasted number that lacks a digit', maskPhone('+7 900 123-45-6', ''), '900 123-45-6'],
  ['a town keeps its code', type(maskPhone, '8121234567'), '812 123-45-67'],
  ['with the prefix too', type(maskPhone, '88121234567'), '812 123-45-67'],
  ['also where the prefix shows at the end only', type(maskPhone, '84951234567'), '495 123-45-67'],
  ['Kazakhstan has the same country code', type(maskPhone, '87011234567'), '701 123-45-67'],
  ['whose networks have several', type(maskPhone, '77471234567'), '747 123-45-67'],
  ['a key too many takes nothing from a town', type(maskPhone, '84312345678'), '843 123-45-67'],
  ['a deletion takes nothing else along', maskPhone('89 123-45-67', '989 123-45-67'), '891 234-56-7'],
  ['an emptied field is empty', maskPhone('', '9'), ''],
])('phone: %s', (_, shown, expected) => expect(shown).toBe(expected));

test('a phone number follows the language', () => {
  Theme.setActiveLanguage('UA');
  expect(maskPhone('+380501234567', '')).toBe('501 234-567');
  for (const typed of ['501234567', '0501234567', '80501234567', '+380501234567']) {
    expect(type(maskPhone, typed)).toBe('501 234-567');
  }
  expect(type(maskPhone, '050123456')).toBe('501 234-56');
});

test.each([
  ['separators come by themselves', type(maskDate, '01011990'), '01.01.1990'],
  ['a typed separator changes nothing', type(maskDate, '12.3'), '12.3'],
  ['a digit and its separator go together', typeAll(maskDate, ['12.3', '12.']), '12'],
  ['typing goes on after that', type(maskDate, '4', '12'), '12.4'],
  ['a pasted date without separators', maskDate('01011990', ''), '01.01.1990'],
  ['an empty day clears the field', maskDate('1.34', '12.34'), ''],
])('date: %s', (_, shown, expected) => expect(shown).toBe(expected));

const { dateInputError, invalidBirthdayError } = Theme.dictionary.input;
const today = new Date(2026, 4, 15, 12).getTime();

test.each([
  ['01.01.1920', null],
  ['15.05.2026', null],
  ['31.12.1919', invalidBirthdayError],
  ['16.05.2026', invalidBirthdayError],
  ['32.13.2000', dateInputError],
  ['29.02.2001', dateInputError],
  ['аб.вг.деёж', dateInputError],
])('birthday %s', (text, expected) => expect(birthdayError(text, today)).toBe(expected));
