import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import type { AppStore } from '../../app/store';
import { storeWith } from '../../app/storeWith';
import { AppConfigService } from '../../core/AppConfigService';
import { fakeServer } from '../../core/server/fakeServer';
import { AuthVariants } from '../../store/enums';
import type { AppAction } from '../../store/types';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { setAuthError } from '../actions';
import { hideRecaptcha } from '../captcha/actions';
import { RecaptchaActions } from '../captcha/types';
import type { AuthFormState } from '../form/types';
import { AuthActions, BonusSystems } from '../types';
import { CodeScreen } from './CodeScreen';
import { PhoneChangeCodeScreen } from './PhoneChangeCodeScreen';

jest.mock('../captcha/Recpatcha', () => ({ Recpatcha: () => null }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const phone = '+7 900 123-45-67';

const waiting = (authForm: Partial<AuthFormState> = {}, bonusSystem: number = BonusSystems.PASSWORD) =>
  storeWith({
    auth: { bonusSystem },
    authForm: {
      passwordLength: 4,
      codeInputData: { phone, authVariant: AuthVariants.Sms },
      resendCodeAvailableAfter: Date.now() + 45_000,
      ...authForm,
    },
  });

async function open(store: AppStore, Screen: unknown = CodeScreen) {
  const navigation = navigationForTest();
  const View = Screen as ComponentType<Record<string, unknown>>;
  render(
    <Provider store={store}>
      <View navigation={navigation} route={{ key: 'Code', name: 'Code', params: { phone } }} />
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
/** The boxes have the same name. */
const field = () => screen.getAllByLabelText('Код из 4 цифр')[1] as ReturnType<typeof screen.getByText>;
const type = (code: string) => fireEvent.changeText(field(), code);
const button = (name: string) => screen.getByRole('button', { name });

test('whoever leaves while his code is checked waits for nothing and reads of nothing', async () => {
  const refused = '{"error":{"code":2,"message":"WRONG"}}';
  const late = (answer: () => Response) => () =>
    new Promise<Response>((resolve) => setTimeout(() => resolve(answer()), 1000));
  for (const answer of [() => new Response(refused), () => new Response('')]) {
    fakeServer({ '/api/json/user/register': late(answer) });
    const store = waiting({}, BonusSystems.CODE);
    await open(store);
    type('1234');
    fireEvent.press(button('Войти'));
    expect(store.getState().auth.authLoading).toBe(true);
    screen.unmount();
    expect(store.getState().auth.authLoading).toBe(false);
    await pass(1000);
    expect(store.getState().auth).toMatchObject({ authError: null, authLoading: false });
  }
});

test('a whole code is sent by the button alone; a wrong one stays until the guest changes it', async () => {
  const requests = fakeServer({
    '/api/json/user/register': () => new Response('{"error":{"code":2,"message":"WRONG"}}'),
  });
  await open(waiting({}, BonusSystems.CODE));
  type('123');
  expect(button('Войти')).toBeDisabled();
  type('1234');
  fireEvent(field(), 'submitEditing');
  await pass(1000);
  expect(requests).toHaveLength(0);

  fireEvent.press(button('Войти'));
  expect(screen.queryByRole('button', { name: 'Войти' })).toBeNull();
  await pass(0);
  expect(requests.filter(({ pathname }) => pathname.endsWith('register'))).toHaveLength(1);
  screen.getByText('Неверный пароль');
  expect(field()).toHaveProp('value', '1234');
  expect(button('Войти')).toBeDisabled();
  type('1235');
  expect(screen.queryByText('Неверный пароль')).toBeNull();
  expect(button('Войти')).toBeEnabled();
});

test('the seconds are counted down; the button for another code comes after the last but one', async () => {
  await open(waiting());
  for (let seconds = 45; seconds > 1; seconds--) {
    screen.getByText(`Отправить код повторно через ${seconds} сек`);
    await pass(1000);
  }
  button('Отправить код повторно');
});

test('where codes come by call, none follows the wait', async () => {
  jest.replaceProperty(AppConfigService.getInstance(), 'flashcall', true);
  const store = waiting();
  await open(store);
  for (let second = 0; second < 46; second++) {
    expect(screen.queryByRole('button', { name: /повторно/ })).toBeNull();
    await pass(1000);
  }
  expect(store.getState().authForm.resendCodeAvailableAfter).toBeNull();
});

test('a code belongs to the number on the screen, also when one comes late for another', async () => {
  const sending = jest.spyOn(globalThis, 'fetch');
  fakeServer({});
  const store = waiting({}, BonusSystems.CODE);
  await open(store);
  await happen(store, {
    type: 'AUTH_FORM_ON_VERIFY_PHONE_SENT_CODE_SUCCESS',
    payload: {
      passwordLength: 4,
      showCodeInput: true,
      codeInputData: { phone: '+7 900 000-00-00' },
      resendCodeAvailableAfter: null,
    },
  });
  type('1234');
  fireEvent.press(button('Войти'));
  await pass(0);
  expect(sending.mock.calls[0]?.[1]?.body).toContain('phone=%2B79001234567&code=1234');
});

test('a restaurant may leave nothing but the number under the title', async () => {
  jest.replaceProperty(AppConfigService.getInstance(), 'authCodeDescription', '<PHONE>');
  await open(waiting());
  screen.getByText(phone);
});

test.each<[string, AppAction[]]>([
  ['fails', [setAuthError({ code: -1 }), hideRecaptcha()]],
  ['ends at the captcha', [hideRecaptcha()]],
])('a request for another code that %s leaves the field to the first one', async (_, end) => {
  const store = waiting({ resendCodeAvailableAfter: Date.now() });
  await open(store);
  type('12');
  const covered = field();
  fireEvent.press(button('Отправить код повторно'));
  expect(store.getState().recaptcha.recaptchaData).toEqual({ phone, authVariant: AuthVariants.Sms });
  fireEvent.changeText(covered, '9');
  expect(covered).toHaveProp('value', '');
  await happen(store, ...end);
  type('9');
  expect(field()).toHaveProp('value', '9');
});

test('who has an account already is led to the sign-in', async () => {
  const store = waiting({ authAction: AuthActions.SIGNUP });
  const navigation = await open(store);
  await happen(store, setAuthError({ code: 3 }));
  expect(field()).toHaveProp('editable', false);
  fireEvent.press(button('Авторизоваться'));
  expect(navigation.navigate.mock.calls).toEqual([['Login', {}, { pop: true, merge: true }]]);
  expect(store.getState()).toMatchObject({
    auth: { authError: null },
    authForm: { authAction: AuthActions.SIGNIN },
  });
});

test('signing in leads back to where it was asked for', async () => {
  const store = waiting({ redirectRoute: 'CabinetStack' });
  const navigation = await open(store);
  await happen(store, { type: 'SET_LOGIN_SUCCESS' });
  expect(navigation.navigate).toHaveBeenCalledWith('CabinetStack', {}, { pop: true, merge: true });
});

test('a new number is confirmed once, and another code for it comes in the same way', async () => {
  const requests = fakeServer({});
  const store = waiting({ authAction: AuthActions.CHANGE_NUMBER, resendCodeAvailableAfter: Date.now() });
  const navigation = await open(store, PhoneChangeCodeScreen);
  fireEvent.press(button('Отправить код повторно'));
  expect(store.getState().recaptcha).toMatchObject({
    recaptchaAction: RecaptchaActions.CHANGE_PHONE,
    recaptchaData: { phone, authVariant: AuthVariants.Sms },
  });
  await happen(store, hideRecaptcha());

  type('1234');
  const apply = button('Применить');
  fireEvent.press(apply);
  navigation.isFocused = () => false;
  fireEvent.press(apply);
  expect(navigation.navigate).toHaveBeenCalledWith('ProfileScreen', {}, { pop: true, merge: true });
  await pass(0);
  expect(requests.filter(({ pathname }) => pathname.endsWith('changeMainContact'))).toHaveLength(1);
});
