import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { AppStore } from '../../app/store';
import { storeWith } from '../../app/storeWith';
import type { AppAction } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { hideRecaptcha } from '../captcha/actions';
import { onCloseCodeInputScreen, onCodeInputScreenMount } from '../form/actions';
import { AuthActions, BonusSystems } from '../types';
import { LoginScreen } from './LoginScreen';

jest.mock('../captcha/Recpatcha', () => ({ Recpatcha: () => null }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const sent = (phone = '+7 900 123-45-67'): AppAction => ({
  type: 'AUTH_FORM_ON_VERIFY_PHONE_SENT_CODE_SUCCESS',
  payload: {
    passwordLength: 4,
    showCodeInput: true,
    codeInputData: { phone },
    resendCodeAvailableAfter: Date.now() + 45_000,
  },
});

async function open(store: AppStore) {
  const navigation = navigationForTest();
  const props = { navigation, route: { key: 'Login', name: 'Login' } };
  render(
    <Provider store={store}>
      <LoginScreen {...(props as unknown as Parameters<typeof LoginScreen>[0])} />
    </Provider>,
  );
  await pass(0);
  return navigation;
}

const happen = (store: AppStore, ...actions: AppAction[]) =>
  act(async () => {
    for (const action of actions) store.dispatch(action);
  });
const pass = (time: number) => act(async () => jest.advanceTimersByTime(time));
const field = () => screen.getByLabelText(Theme.dictionary.input.phone);
const next = () => screen.getByRole('button', { name: Theme.dictionary.basic.nextStep });

const byCode = { auth: { bonusSystem: BonusSystems.CODE } };
const byPassword = { auth: { bonusSystem: BonusSystems.PASSWORD } };
const signingUp = (AuthVariants: number[]) =>
  storeWith({
    ...byPassword,
    authForm: { authAction: AuthActions.SIGNUP },
    restaurants: { settings: { AuthVariants } },
  });

test.each([
  ['RU', '900123456', '900 123-45-6', false],
  ['RU', '9001234567', '900 123-45-67', true],
  ['RU', '+7 (900) 123-45-67', '900 123-45-67', true],
  ['UA', '501234567', '501 234-567', true],
] as const)('in %s the number %s reads %s, complete: %s', async (language, typed, shown, isComplete) => {
  Theme.setActiveLanguage(language);
  await open(storeWith(byCode));
  fireEvent.changeText(field(), typed);
  expect(field()).toHaveProp('value', shown);
  if (isComplete) expect(next()).toBeEnabled();
  else expect(next()).toBeDisabled();
  Theme.setActiveLanguage('RU');
});

test('whoever is signed in after he has stepped back comes to where he wanted to go', async () => {
  const store = storeWith({ ...byPassword, authForm: { redirectRoute: 'CabinetStack' } });
  const navigation = await open(store);
  await happen(store, { type: 'SET_LOGIN_SUCCESS' });
  expect(navigation.navigate.mock.calls).toEqual([['CabinetStack', {}, { pop: true, merge: true }]]);
});

test('a sent code opens its screen once, and no number gets another one before the wait is over', async () => {
  // One code came after the guest had closed the login, another comes late.
  const store = storeWith({ ...byCode, authForm: { showCodeInput: true } });
  const navigation = await open(store);
  fireEvent.changeText(field(), '9001234567');
  await happen(store, sent('+7 900 000-00-00'));
  expect(navigation.navigate).not.toHaveBeenCalled();
  await pass(45_000);
  const number = field();
  fireEvent.press(next());
  fireEvent(number, 'submitEditing');
  expect(store.getState().recaptcha).toMatchObject({
    showRecaptcha: true,
    recaptchaData: { phone: '+7 900 123-45-67' },
  });
  // Android's screen readers don't stop at the captcha's layer.
  expect(screen.queryByLabelText(Theme.dictionary.input.phone)).toBeNull();
  await happen(store, hideRecaptcha(), sent());
  expect(navigation.navigate.mock.calls).toEqual([['Code', { phone: '+7 900 123-45-67' }, { pop: true }]]);

  // The guest asks for another code there, and comes back.
  act(() => navigation.emit('blur'));
  await happen(store, onCodeInputScreenMount(), sent());
  await happen(store, onCloseCodeInputScreen());
  act(() => navigation.emit('focus'));
  expect(navigation.navigate).toHaveBeenCalledTimes(1);

  screen.getByText('Отправить код повторно через 45 сек');
  fireEvent(field(), 'submitEditing');
  expect(store.getState().recaptcha.showRecaptcha).toBe(false);
  // A phone that sleeps lets the clock go on, but no timer.
  jest.setSystemTime(Date.now() + 45_000);
  await pass(1000);
  expect(next()).toBeEnabled();
});

test('where guests have passwords, a whole number leads on to it and nothing is sent', async () => {
  const store = storeWith(byPassword);
  const navigation = await open(store);
  fireEvent.changeText(field(), '900123456');
  fireEvent(field(), 'submitEditing');
  expect(navigation.navigate).not.toHaveBeenCalled();
  fireEvent.changeText(field(), '9001234567');
  fireEvent(field(), 'submitEditing');
  expect(navigation.navigate).toHaveBeenCalledWith('Password', { phone: '+7 900 123-45-67' }, { pop: true });
  expect(store.getState().recaptcha.showRecaptcha).toBe(false);
});

test('who registers chooses how the code comes; without a choice, and without ways, nothing is asked', async () => {
  const store = signingUp([0, 3, 1]);
  const navigation = await open(store);
  fireEvent.changeText(field(), '9001234567');
  const openSheet = () => {
    fireEvent.press(next());
    return navigation.navigate.mock.lastCall[1];
  };
  openSheet().doOnClose();
  await pass(1000);
  expect(store.getState().recaptcha.showRecaptcha).toBe(false);

  const sheet = openSheet();
  expect(sheet.offered).toEqual([3, 1]);
  sheet.onChosen(3);
  sheet.doOnClose();
  await pass(199);
  expect(store.getState().recaptcha.showRecaptcha).toBe(false);
  await pass(1);
  expect(store.getState().recaptcha.recaptchaData).toMatchObject({ authVariant: 3 });

  const single = signingUp([0]);
  await open(single);
  fireEvent.changeText(field(), '9001234567');
  fireEvent.press(next());
  expect(single.getState().recaptcha.recaptchaData).toMatchObject({ authVariant: 0 });
});
