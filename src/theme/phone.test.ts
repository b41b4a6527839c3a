import { language } from './language';
import { getExportPhone, getHomePhone, getPhoneString } from './phone';

afterEach(() => void language.set('RU'));

test('phone numbers are written as the language in force writes them', () => {
  expect(getPhoneString('+79991234567')).toBe('999 123-45-67');
  expect(getPhoneString('9991')).toBe('999 1');
  expect(getExportPhone('(999) 123-45-67')).toBe('79991234567');

  language.set('UA');
  expect(getPhoneString('380501234567')).toBe('501 234-567');
  expect(getExportPhone('501 234-567')).toBe('380501234567');
});

test.each([
  ['RU', '79991234567', '999 123-45-67'],
  ['RU', '8 999 123-45-67', '999 123-45-67'],
  ['RU', '+7 (701) 123-45-67', '701 123-45-67'],
  ['RU', '9991234567', '999 123-45-67'],
  ['RU', '380501234567', ''],
  ['RU', '80501234567', ''],
  ['UA', '+380501234567', '501 234-567'],
  ['UA', '80501234567', '501 234-567'],
  ['UA', '0501234567', '501 234-567'],
  ['UA', '79991234567', ''],
  ['UA', '8121234567', ''],
] as const)('%s: an order can go out with %s as "%s"', (country, phone, shown) => {
  language.set(country);
  expect(getHomePhone(phone)).toBe(shown);
});
