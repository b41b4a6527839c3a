import { Theme } from '../theme/Theme';
import { punycode } from './domain';
import { getExportPhone, getPhoneString } from './phone';
import { cleanString, cleanTags, cleanTagsString } from './text';
import { getCurrentVersion, getCurrentVersionString } from './version';

afterEach(() => Theme.setActiveLanguage('RU'));

test('server texts are shown without markup and stray blanks', () => {
  expect(cleanString(' акция . <b>сегодня</b>')).toBe('Акция. сегодня');
  expect(cleanTags('<i>2</i> < 3')).toBe('2 < 3');
  expect(cleanTagsString('<br><b></b>')).toBeNull();
  expect(cleanString(5)).toBeNull();
});

test('phone numbers are written as the language in force writes them', () => {
  expect(getPhoneString('+79991234567')).toBe('999 123-45-67');
  expect(getPhoneString('9991')).toBe('999 1');
  expect(getExportPhone('(999) 123-45-67')).toBe('79991234567');

  Theme.setActiveLanguage('UA');
  expect(getPhoneString('380501234567')).toBe('501 234-567');
  expect(getExportPhone('501 234-567')).toBe('380501234567');
});

test.each([
  ['shop.кафе.рф', 'shop.xn--80akn5b.xn--p1ai'],
  ['Shop.КАФЕ.рф:8080', 'Shop.xn--c0akn5b.xn--p1ai:8080'],
  ['https://кафе.рф', 'https://xn--80akn5b.xn--p1ai'],
  ['bücher.de', 'bücher.de'],
])('%s is requested as %s', (domain, requested) => {
  expect(punycode(domain)).toBe(requested);
});

test('the version is a number to compare and a text to read', () => {
  expect(getCurrentVersion()).toBe(60206.01);
  expect(getCurrentVersionString()).toBe('602.06');
});
