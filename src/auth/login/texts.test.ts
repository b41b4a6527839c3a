/*
 * Checks the Russian wording that a guest meets while signing in: what `authErrorText` makes of an
 * error, and what `codeTexts` gives the screen for the code. Both are called directly with plain
 * objects, without a store or a rendered screen. The expected strings are written out in full, so
 * a change of wording fails here too.
 */
import { AuthVariants } from '../../store/enums';
import type { AuthErrorInfo } from '../types';
import { authErrorText } from './authErrorText';
import { codeTexts } from './codeTexts';

// A `textMessage` reaches the guest for code 1 but is replaced for code 2, and the `message` of
// codes 4 and 5 gives way to wording of the application's own.
test.each<[AuthErrorInfo, string]>([
  [{ code: 5, message: 'NOT FOUND' }, 'Пользователь с номером +7 900 123-45-67 не зарегистрирован'],
  [{ code: 9 }, 'Неверный пароль'],
  [{ code: 2, textMessage: 'Invalid code' }, 'Неверный пароль'],
  [{ code: -1 }, 'Не удалось получить ответ от сервера'],
  [{ code: 3 }, 'Пользователь с данным номером уже зарегистрирован'],
  [{ code: 1, textMessage: 'Нет связи' }, 'Нет связи'],
  [
    { code: 4, message: 'SQL error' },
    'Извините за неудобства, что-то пошло не так. Пожалуйста, свяжитесь с нашей службой поддержки для получения помощи.',
  ],
])('a guest reads of %j: %s', (error, text) => {
  expect(authErrorText(error, '+7 900 123-45-67')).toBe(text);
});

const calls = { flashcall: true };
const own = {
  authCodeTitle: 'Код из письма',
  authCodeDescription: 'Письмо ушло на <PHONE>',
  authCodeResend: 'Ещё письмо',
};
const usual = { title: 'Введите код из СМС', description: 'Код отправлен на номер' };
const byCall = {
  title: 'Введите последние 4 цифры',
  description: 'номера, с которого поступил звонок на указанный Вами номер',
  resend: 'Позвонить повторно',
};

test.each([
  [undefined, {}, usual],
  [AuthVariants.Sms, calls, { ...usual, countdown: 'Позвонить повторно через <PLACEHOLDER> сек' }],
  [
    AuthVariants.Default,
    { ...own, ...calls },
    {
      title: 'Код из письма',
      description: 'Письмо ушло на',
      countdown: 'Ещё письмо через <PLACEHOLDER> сек',
    },
  ],
  [AuthVariants.Flashcall, {}, byCall],
  [AuthVariants.Flashcall, own, { ...byCall, countdown: 'Ещё письмо через <PLACEHOLDER> сек' }],
  [AuthVariants.Telegram, { ...own, ...calls }, { title: 'Введите код из Telegram-бота' }],
])('a code that came by way %s, with the settings %j', (variant, settings, texts) => {
  // `toEqual` passes over keys that are undefined, so `usual` needs no `countdown` though
  // `codeTexts` returns that key without a value.
  expect(codeTexts(variant, settings)).toEqual(texts);
});
