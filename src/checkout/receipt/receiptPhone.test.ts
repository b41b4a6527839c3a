import { getPhoneString } from '../../theme/phone';
import { Theme } from '../../theme/Theme';
import { isPhoneRecipient, isWholeNumber, recipientOf, toRecipient } from './receiptPhone';

afterEach(() => Theme.setActiveLanguage('RU'));

test.each([
  ['RU', '', '', undefined],
  ['RU', '9161', '916 1', undefined],
  ['RU', '9161234567', '916 123-45-67', '79161234567'],
  ['RU', '+7 (916) 123-45-67', '916 123-45-67', '79161234567'],
  ['RU', '79161234567', '916 123-45-67', '79161234567'],
  ['RU', '4951234567', '495 123-45-67', undefined],
  ['UA', '67123456', '671 234-56', undefined],
  ['UA', '671234567', '671 234-567', '380671234567'],
  ['UA', '+380671234567', '671 234-567', '380671234567'],
] as const)('%s: "%s" shows as "%s", and the receipt goes to %s', (language, typed, shown, recipient) => {
  Theme.setActiveLanguage(language);
  expect(getPhoneString(typed)).toBe(shown);
  expect(isWholeNumber(shown) ? toRecipient(shown) : undefined).toBe(recipient);
  expect(isPhoneRecipient(toRecipient(shown))).toBe(recipient !== undefined);
  expect(recipientOf(typed)).toBe(recipient ?? '');
});

test('no receipt goes to the last digits of another country’s number', () => {
  Theme.setActiveLanguage('UA');
  expect(recipientOf('79161234567')).toBe('');
});
