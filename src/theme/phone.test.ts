import { language } from './language';
import { getExportPhone, getPhoneString } from './phone';

afterEach(() => void language.set('RU'));

test('phone numbers are written as the language in force writes them', () => {
  expect(getPhoneString('+79991234567')).toBe('999 123-45-67');
  expect(getPhoneString('9991')).toBe('999 1');
  expect(getExportPhone('(999) 123-45-67')).toBe('79991234567');

  language.set('UA');
  expect(getPhoneString('380501234567')).toBe('501 234-567');
  expect(getExportPhone('501 234-567')).toBe('380501234567');
});
