/*
 * Drives the whole password change through the rendered screen, with fake timers and a server
 * whose answer is picked by the test. A test mounts the screen with open(), works the fields by
 * their labels, and moves the clock past the 400 ms in which a step leaves. What the guest reads,
 * the number of requests sent and the actions given to navigation.dispatch are then compared with
 * what is expected.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { Failing, fakeServer } from '../../core/server/fakeServer';
import type { ScreenProps } from '../../navigation/routeParams';
import { flashMessages } from '../../theme/flashMessages';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { ChangePasswordScreen } from './ChangePasswordScreen';

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const CHANGE = '/api/json/user/changePassword';
const first = 'Введите новый пароль для входа в личный кабинет';
const second = 'Пожалуйста, повторите пароль';

/**
 * The async form also lets promises settle between timers, and act() renders what follows from
 * them. With 0 it flushes what is due at once.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/**
 * Without an answer the server accepts the change. The route's key, KEY, is what the closing
 * action must name as its source.
 */
async function open(answer?: unknown) {
  const requests = fakeServer({ [CHANGE]: answer ?? true });
  const navigation = navigationForTest();
  const { unmount } = render(
    <Provider store={storeWith({})}>
      <ChangePasswordScreen
        navigation={navigation as unknown as ScreenProps<'ChangePassword'>['navigation']}
        route={{ key: 'KEY', name: 'ChangePassword', params: undefined }}
      />
    </Provider>,
  );
  await pass(0);
  return { navigation, unmount, sent: () => requests.filter(({ pathname }) => pathname === CHANGE).length };
}

/**
 * The step's title is also the accessibility label of its field, so finding the field proves which
 * step is on the screen.
 */
const type = (step: string, password: string) => fireEvent.changeText(screen.getByLabelText(step), password);
/**
 * Goes past the button, so it works even while the button is disabled.
 */
const enter = (step: string) => fireEvent(screen.getByLabelText(step), 'submitEditing');

/** Up to the answer. */
async function change(password = 'Secret1') {
  // Both steps take 400 ms to leave. The second pass also mounts the result, which sends the
  // request, so an immediate answer is on the screen when this returns.
  type(first, password);
  enter(first);
  await pass(400);
  type(second, password);
  enter(second);
  await pass(400);
}

// The number is how many of the three requirements are ticked: "Abcd1" has a capital and a digit
// but five characters, so 2. "Ёлка12" meets all three, as Cyrillic capitals count, while the
// Arabic digits of "ёлка١٢" don't, which leaves its length alone. The button needs all three; the
// return key needs six characters.
test.each([
  ['', 0, 'Пароль не должен быть пустым'],
  ['Abcd1', 2, 'Пароль должен быть от 6 символов'],
  // The server has the last word.
  ['abcdef', 1, undefined],
  ['Ёлка12', 3, undefined],
  ['ёлка١٢', 1, undefined],
])('the return key with "%s", which meets %i requirements', async (password, met, complaint) => {
  await open();
  type(first, password);
  expect(screen.queryAllByLabelText('выполнено')).toHaveLength(met);
  const button = screen.getByRole('button', { name: 'ДАЛЕЕ' });
  expect(Boolean(button.props.accessibilityState?.disabled)).toBe(met < 3);
  enter(first);
  await pass(400);
  if (complaint) expect(screen.getByRole('alert')).toHaveTextContent(complaint);
  expect(screen.queryAllByLabelText(second)).toHaveLength(complaint ? 0 : 1);
});

test('one press is one step, and the way back begins anew', async () => {
  const { sent } = await open();
  type(first, 'Secret1');
  enter(first);
  // The return key has already started the leaving, so this press must not start a second one.
  fireEvent.press(screen.getByText('ДАЛЕЕ'));
  await pass(399);
  expect(screen.getByLabelText(first)).toBeTruthy();
  await pass(1000);
  type(second, 'secret1');
  enter(second);
  // The complaint comes without moving the clock, because a refused step doesn't leave.
  expect(screen.getByRole('alert')).toHaveTextContent('Пароли не совпадают');
  type(second, 'Secret1');
  expect(screen.queryByRole('alert')).toBeNull();

  fireEvent.press(screen.getByLabelText('Назад'));
  // The step is on its way back by now. Were this return key obeyed, the matching passwords would
  // be sent, and sent() would not be 0.
  enter(second);
  await pass(1000);
  expect(screen.getByLabelText(first).props.value).toBe('');
  expect(sent()).toBe(0);
});

test('a changed password closes its own screen, unless the guest has left it', async () => {
  const { navigation, sent } = await open();
  await change();
  expect(screen.getByText('Пароль успешно изменен')).toBeTruthy();
  await pass(1499);
  expect(navigation.dispatch).not.toHaveBeenCalled();
  await pass(1);
  expect(sent()).toBe(1);
  // The screen dispatches a function of the navigation state, so the test calls it with a made-up
  // stack to see the action itself.
  const [[closing]] = navigation.dispatch.mock.calls;
  expect(closing({ key: 'STACK' })).toMatchObject({ type: 'POP', source: 'KEY', target: 'STACK' });
  screen.unmount();

  const left = await open();
  await change();
  // Leaves within the 1500 ms that the success message stays. Its timer has to go with the screen,
  // or it would close something after the guest has gone.
  left.unmount();
  await pass(5000);
  expect(left.navigation.dispatch).not.toHaveBeenCalled();
});

test('a password that is changed after the guest was told that it is not is made known to him', async () => {
  const answer = () => new Response(JSON.stringify({ error: { code: 0, message: '' } }));
  // The request starts at the end of change(). At 15 000 ms the guest has been told of the
  // failure, and the answer comes at 20 000, after the remaining 5000.
  await open(() => new Promise((resolve) => setTimeout(() => resolve(answer()), 20_000)));
  await change();
  await pass(15_000);
  expect(screen.getByRole('alert')).toHaveTextContent('Не удалось получить ответ от сервера');
  expect(flashMessages.current()).toEqual([]);
  await pass(5000);
  expect(flashMessages.current()).toMatchObject([{ message: 'Пароль успешно изменен' }]);
});

test.each([
  [
    'refuses',
    () => new Response(JSON.stringify({ error: { code: 9, message: 'Слишком просто' } })),
    'Слишком просто',
  ],
  ['says nothing', () => new Response('{}'), 'Неизвестная ошибка'],
  ['is down', new Failing(503), 'Не удалось получить ответ от сервера (503)'],
])('when the server %s, the guest reads why, and may try again or leave', async (_, answer, message) => {
  const { navigation } = await open(answer);
  await change();
  expect(screen.getByRole('alert')).toHaveTextContent(message);
  expect(screen.queryByLabelText('Загрузка')).toBeNull();
  await pass(5000);
  // The 5000 ms are well over the 1500 after which a success closes the screen: a failure stays
  // until the guest decides.
  expect(navigation.dispatch).not.toHaveBeenCalled();

  fireEvent.press(screen.getByText('ЕЩЕ РАЗ'));
  expect(screen.getByLabelText(first).props.value).toBe('');
  fireEvent.press(screen.getByLabelText('Назад'));
  // The way back from the first step closes the screen, once the step has left.
  await pass(400);
  expect(navigation.dispatch).toHaveBeenCalledTimes(1);
});
