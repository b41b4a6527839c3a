/*
 * Renders the password screen over a store and checks what the guest sees, what his presses leave
 * in the state and where they lead. `open` prepares the store, the navigation and a route with one
 * phone number, and `happen` then dispatches what would otherwise come from the server or the
 * captcha. A request is looked for in the recaptcha state, where it waits for the captcha.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { AppStore } from '../../app/store';
import { storeWith } from '../../app/storeWith';
import type { AppAction } from '../../store/types';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { setAuthError } from '../actions';
import { hideRecaptcha } from '../captcha/actions';
import { RecaptchaActions } from '../captcha/types';
import type { AuthFormState } from '../form/types';
import { AuthActions, BonusSystems } from '../types';
import { PasswordScreen } from './PasswordScreen';

// With nothing rendered for the captcha, an attempt stays open in the store until a test ends it
// with `hideRecaptcha`.
jest.mock('../captcha/Recpatcha', () => ({ Recpatcha: () => null }));

const phone = '+7 900 123-45-67';

async function open(authForm: Partial<AuthFormState> = {}) {
  const store = storeWith({ auth: { bonusSystem: BonusSystems.PASSWORD }, authForm });
  const navigation = navigationForTest();
  const props = { navigation, route: { key: 'Password', name: 'Password', params: { phone } } };
  render(
    <Provider store={store}>
      <PasswordScreen {...(props as unknown as Parameters<typeof PasswordScreen>[0])} />
    </Provider>,
  );
  // Runs the timers that are due at once, so the screen has settled before a test looks at it.
  await act(async () => jest.advanceTimersByTime(0));
  return { store, navigation };
}

/**
 * Has to be awaited: the screen shows the result of the actions once `act` is done.
 */
const happen = (store: AppStore, ...actions: AppAction[]) =>
  act(async () => {
    for (const action of actions) store.dispatch(action);
  });
/**
 * Gives null where there is no field, which the newcomer's test relies on. `type` casts that null
 * away, so it needs the field on the screen.
 */
const field = () => screen.queryByLabelText('Введите пароль');
const type = (password: string) =>
  fireEvent.changeText(field() as NonNullable<ReturnType<typeof field>>, password);
const button = (name: string) => screen.getByRole('button', { name });
const FORGOTTEN = 'Забыли пароль? Получить новый';

// The faked clock stands still between `Date.now() + 45_000` in a test and the reading on the
// screen, so the countdown shows exactly 45 seconds.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([9, -1, 1])('after error %s the next letter lets the guest try again', async (code) => {
  const { store } = await open();
  type('abc');
  // Three letters are one short of the least length; the fourth enables the button.
  expect(button('Войти')).toBeDisabled();
  type('abcd');
  fireEvent.press(button('Войти'));
  expect(store.getState().recaptcha).toMatchObject({
    recaptchaAction: RecaptchaActions.PASSWORD_LOGIN,
    recaptchaData: { phone, password: 'abcd' },
  });
  await happen(store, setAuthError({ code }), hideRecaptcha());
  // The password is long enough and the captcha is gone, so it is the error alone that still holds
  // the button back.
  expect(button('Войти')).toBeDisabled();
  type('abcde');
  expect(button('Войти')).toBeEnabled();
  expect(screen.queryByRole('alert')).toBeNull();
});

test('a newcomer registers instead, also when it fails at first', async () => {
  const { store } = await open();
  type('abcd');
  await happen(store, setAuthError({ code: 5 }));
  screen.getByText(`Пользователь с номером ${phone} не зарегистрирован`);
  // The second pass begins with error -1 in place of 5, and its first checks show that the guest
  // is still treated as a newcomer.
  for (const end of [setAuthError({ code: -1 }), setAuthError({ code: 3 })]) {
    expect(field()).toBeNull();
    expect(screen.queryByText(FORGOTTEN)).toBeNull();
    expect(button('Войти')).toBeDisabled();
    fireEvent.press(button('Зарегистрироваться'));
    expect(store.getState().recaptcha).toMatchObject({
      showRecaptcha: true,
      recaptchaAction: RecaptchaActions.PASSWORD_REGISTER,
    });
    await happen(store, end, hideRecaptcha());
  }
});

// The last column holds the arguments that navigation should get. The screen itself hands over the
// route and the phone; `pop` is added on the way.
test.each([
  ['to this number, it can still be typed', phone, ['Code', { phone }, { pop: true }]],
  ['to another number, it is no use here', '+7 900 000-00-00', undefined],
])('when a code has just gone %s', async (_, sentTo, opened) => {
  const { store, navigation } = await open({
    codeInputData: { phone: sentTo },
    resendCodeAvailableAfter: Date.now() + 45_000,
  });
  screen.getByText('Отправить код повторно через 45 сек');
  expect(screen.queryByText(FORGOTTEN) !== null).toBe(opened !== undefined);
  if (opened) fireEvent.press(screen.getByText(FORGOTTEN));
  // `lastCall` is undefined when nothing was opened, which is what the second row expects.
  expect(navigation.navigate.mock.lastCall).toEqual(opened);
  expect(store.getState().recaptcha.showRecaptcha).toBe(false);
});

test('a code that comes late for another number opens nothing, and the next one its screen', async () => {
  const { store, navigation } = await open();
  const sentTo = (number: string): AppAction => ({
    type: 'AUTH_FORM_ON_VERIFY_PHONE_SENT_CODE_SUCCESS',
    payload: {
      showCodeInput: true,
      codeInputData: { phone: number },
      passwordLength: 4,
      resendCodeAvailableAfter: Date.now() + 45_000,
    },
  });
  // The screen stays mounted through both codes, so the one for another number must not use up its
  // readiness for the right one.
  await happen(store, sentTo('+7 900 000-00-00'));
  expect(navigation.navigate).not.toHaveBeenCalled();
  await happen(store, sentTo(phone));
  expect(navigation.navigate.mock.calls).toEqual([['Code', { phone }, { pop: true }]]);
});

test('a newcomer who has his code already registers with it', async () => {
  const { store, navigation } = await open({
    codeInputData: { phone },
    resendCodeAvailableAfter: Date.now() + 45_000,
  });
  await happen(store, setAuthError({ code: 5 }));
  // The code is already in the store, so the press opens its screen instead of asking for another.
  fireEvent.press(button('Зарегистрироваться'));
  expect(navigation.navigate.mock.lastCall).toEqual(['Code', { phone }, { pop: true }]);
  expect(store.getState().authForm.authAction).toBe(AuthActions.SIGNUP);
});

test('a forgotten password is replaced by code, whatever the guest has tried before', async () => {
  // Starts from a registration, to show that the press turns the action back into a sign-in.
  const { store } = await open({ authAction: AuthActions.SIGNUP });
  await happen(store, setAuthError({ code: 9 }));
  fireEvent.press(screen.getByText(FORGOTTEN));
  const { auth, authForm, recaptcha } = store.getState();
  expect(auth.authError).toBeNull();
  expect(authForm.authAction).toBe(AuthActions.SIGNIN);
  // No ways of sending are offered in this store, so the variant 0 is taken without a sheet.
  expect(recaptcha).toMatchObject({
    recaptchaAction: RecaptchaActions.PASSWORD_RECOVER,
    recaptchaData: { phone, authVariant: 0 },
  });
});
