import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { Injector } from '../../core/Injector';
import { type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import type { ScreenProps } from '../../navigation/routeParams';
import { alert } from '../../platform/alert';
import { places } from '../../restaurants/placesForTest';
import { TerminalTimeManager } from '../../restaurants/timing/TerminalTimeManager';
import { ViewSettingsService, ZelvosettingsService } from '../../restaurants/viewSettings';
import { changeApplicationBackgroundState } from '../../store/application/actions';
import { flashMessages } from '../../theme/flashMessages';
import type { FormScreenParams } from '../../ui/forms/FormField';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { OrderScreen } from './OrderScreen';
import { OrderScreenMessage } from './OrderScreenMessage';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
Injector.getInstance().inject(ViewSettingsService, new ZelvosettingsService());

beforeEach(() => {
  jest.useFakeTimers();
  Injector.getInstance().inject(TerminalTimeManager, new TerminalTimeManager(0));
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

const limits = (AvailableNow: boolean) => ({
  ASAP: { AvailableNow, EnabledByTerminalSettings: true },
  Scheduled: { EnabledByTerminalSettings: true, MinutesSetting: { MinutesSettingType: 3 } },
});
const silence = () => new Promise(() => undefined);
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

async function open(usedPoints = 0, averageDelayMessage = '', isPointOpen = true, orderLoading = false) {
  const answers: FakeAnswers = { '/api/json/limitOrderPeriod': limits(isPointOpen) };
  const clientState = {
    OrderType: 1,
    SelectedSelfserviceTerminalID: 'T1',
    Cart: { Content: [], PartialPayPoints: usedPoints },
    StateOrderData: { Name: 'Аня', Phone: '79161234567', PersonCount: 2, DeliverRightNow: true },
  };
  const requests = fakeServer(answers);
  const { restaurants } = places();
  const terminals = restaurants.terminals.map((terminal) => ({ ...terminal, CanOrderSelfService: true }));
  const store = storeWith({
    clientState,
    restaurants: { ...restaurants, terminals },
    partialPay: { enabled: true },
    order: { averageDelayMessage, orderLoading },
  });
  const navigation = navigationForTest();
  const route = { key: 'order', name: 'Order' };
  render(
    <Provider store={store}>
      <OrderScreen {...({ navigation, route } as unknown as ScreenProps<'Order'>)} />
    </Provider>,
  );
  await pass(1000);
  const asked = (path: string) => requests.filter(({ pathname }) => pathname === path).length;
  return { answers, asked, navigation, store };
}

const press = () => fireEvent.press(screen.getByText(/^далее$/i));

test.each<[string, unknown, unknown[]]>([
  ['the chosen time holds', limits(true), ['Payment', {}]],
  ['the point has closed', limits(false), ['OrderTimeSelectScreen', { forceUpdate: true }]],
])('one press, one question, one way on: %s', async (_, answer, expected) => {
  const { answers, asked, navigation } = await open();
  answers['/api/json/limitOrderPeriod'] = answer;
  const before = asked('/api/json/limitOrderPeriod');
  press();
  if (screen.queryByText(/^далее$/i)) press();
  await pass(1000);
  expect(asked('/api/json/limitOrderPeriod') - before).toBe(1);
  expect(navigation.navigate.mock.calls.map(([name, params]) => [name, params])).toEqual([expected]);
});

test('whoever waits on the screen can go on a minute after the point has opened', async () => {
  const { answers, asked, navigation, store } = await open(0, '', false);
  const turn = async (backgroundState: 'active' | 'background') => {
    store.dispatch(
      changeApplicationBackgroundState({ backgroundState, startBackgroundTime: 0, timeInBackground: 0 }),
    );
    const before = asked('/api/json/limitOrderPeriod');
    for (const minute of [60_000, 60_000]) await pass(minute);
    return asked('/api/json/limitOrderPeriod') - before;
  };
  expect(await turn('background')).toBe(0);
  expect(await turn('active')).toBe(2);

  answers['/api/json/limitOrderPeriod'] = limits(true);
  expect(await turn('active')).toBe(1);
  press();
  await pass(1000);
  expect(navigation.navigate).toHaveBeenCalledWith('Payment', {}, expect.anything());
});

test.each([
  [1, 'В данный момент оформление заказа на самовывоз недоступно'],
  [2, 'В данный момент оформление заказа в зале недоступно'],
])('a point that takes no orders of type %s says so', (OrderType, text) => {
  const clientState = {
    OrderType,
    SelectedSelfserviceTerminalID: 'T1',
    SelectedInHall: { TerminalID: 'T1', TableNumber: 1 },
  };
  render(
    <Provider store={storeWith({ clientState, restaurants: places().restaurants })}>
      <OrderScreenMessage />
    </Provider>,
  );
  expect(screen.getByText(text)).toBeTruthy();
});

test('a server that keeps silent holds the guest for 15 seconds, and he can press again', async () => {
  const { answers, navigation } = await open();
  answers['/api/json/limitOrderPeriod'] = silence;
  press();
  await pass(15_000);
  expect(flashMessages.current().at(-1)?.message).toBe('Не удалось получить ответ от сервера');
  expect(navigation.navigate).not.toHaveBeenCalled();

  answers['/api/json/limitOrderPeriod'] = limits(true);
  press();
  await pass(1000);
  expect(navigation.navigate).toHaveBeenCalledTimes(1);
});

test('whoever comes to the screen hears of a delay once, and has his points back', async () => {
  const { asked, navigation, store } = await open(300, 'Сегодня дольше обычного');
  expect(asked('/cart/partialpay/state')).toBe(1);
  const [, text, [ok] = []] = jest.mocked(alert).mock.calls[0] ?? [];
  expect(text).toBe('Сегодня дольше обычного');
  ok?.onPress?.();
  expect(store.getState().order.averageDelayMessage).toBe('');
  navigation.emit('blur');
  navigation.emit('focus');
  await pass(1000);
  expect(alert).toHaveBeenCalledTimes(1);
});

test.each([
  ['without points in use', 0, false],
  ['while the order is on its way that they pay', 300, true],
])('%s none are given back', async (_, usedPoints, isSending) => {
  const { asked } = await open(usedPoints, '', true, isSending);
  expect(asked('/cart/partialpay/state')).toBe(0);
});

test('what the guest changes again before the restaurant has shown it begins with his last wish', async () => {
  const { answers, asked, navigation } = await open();
  answers['/client/state'] = silence;
  let refuse = () => {};
  const openForm = (row: RegExp): FormScreenParams => {
    fireEvent.press(screen.getByText(row));
    return navigation.navigate.mock.calls.at(-1)?.[1];
  };
  openForm(/^Имя/).saveForm?.({ phone: '916 123-45-67', name: 'Олег', email: '', comment: '' });
  await pass(100);
  expect(openForm(/^Комментарий$/).form.name?.value).toBe('Олег');

  for (const step of ['Больше', 'Меньше']) {
    fireEvent.press(screen.getByLabelText(`${step}: Кол-во персон`));
    await pass(400);
  }
  expect(asked('/cart/setOrderData')).toBe(3);

  // Also when the restaurant refuses an earlier one.
  answers['/cart/setOrderData'] = () =>
    new Promise((resolve) => {
      refuse = () => resolve(Response.json({ error: { code: 5, message: 'Нет' } }));
    });
  for (const name of ['Ольга', 'Инна']) {
    openForm(/^Имя/).saveForm?.({ phone: '916 123-45-67', name, email: '', comment: '' });
    await pass(100);
  }
  navigation.navigate.mockClear();
  refuse();
  await pass(100);
  expect(navigation.navigate.mock.calls.map(([, { form }]) => form.name.value)).toEqual(['Инна']);
});
