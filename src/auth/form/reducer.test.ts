import { AuthVariants } from '../../store/enums';
import type { AppAction } from '../../store/types';
import { AuthForm } from './reducer';

const NOW = 1_800_000_000_000;

const sent = (authVariant?: number): AppAction => ({
  type: 'AUTH_FORM_ON_VERIFY_PHONE_SENT_CODE_SUCCESS',
  payload: {
    passwordLength: 5,
    showCodeInput: true,
    codeInputData: { phone: '+7 900 000-00-00', authVariant },
    resendCodeAvailableAfter: NOW + 45_000,
  },
});
const signingUp: AppAction = { type: 'AUTH_FORM_SET_AUTH_ACTION', payload: 2 };
const after = (...actions: AppAction[]) =>
  actions.reduce(AuthForm, AuthForm(undefined, { type: 'FULL_RESET' }));

test.each([
  ['can still type a code sent a moment ago', NOW, '+7 900 000-00-00'],
  ['has to ask for another code when the wait is over', NOW + 45_000, undefined],
])('a guest who leaves the login screens and comes back %s', (_, now, phone) => {
  const form = after(signingUp, sent(), { type: 'RESET_AUTH_FORM', now });
  expect(form.codeInputData?.phone).toBe(phone);
  expect(form).toMatchObject({
    authAction: 1,
    passwordLength: 5,
    showCodeInput: false,
    resendCodeAvailableAfter: NOW + 45_000,
    resendingCode: true,
  });
});

test('a bot gives codes without a wait', () => {
  expect(after(sent(AuthVariants.Telegram)).resendCodeAvailableAfter).toBeNull();
  expect(after(sent(AuthVariants.Sms)).resendCodeAvailableAfter).toBe(NOW + 45_000);
});

test('signing out forgets everything', () => {
  expect(after(signingUp, sent(), { type: 'FULL_RESET_AUTH_FORM' })).toEqual(after());
});
