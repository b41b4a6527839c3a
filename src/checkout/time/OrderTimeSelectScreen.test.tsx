import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { Injector } from '../../core/Injector';
import type { ScreenProps } from '../../navigation/routeParams';
import { places } from '../../restaurants/placesForTest';
import { readLimitOrderPeriod } from '../../restaurants/timing/limitOrderPeriod';
import { TerminalTimeManager } from '../../restaurants/timing/TerminalTimeManager';
import type { LimitOrderPeriod, OrderDay, OrderTimeSlot } from '../../restaurants/timing/types';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { rememberSlot } from './lastSlot';
import { OrderTimeSelectScreen } from './OrderTimeSelectScreen';

const days: OrderDay[] = [1, 2].map((date) => ({ label: `${date} мая`, date, periods: [] }));

/** Gives times when the test says so. */
class Times extends TerminalTimeManager {
  limits?: Promise<LimitOrderPeriod | undefined>;
  readonly asked: number[] = [];
  private readonly waiting = new Map<number, (slots: OrderTimeSlot[]) => void>();

  override getTerminalSchedule = () =>
    this.limits ?? Promise.resolve(readLimitOrderPeriod({ Scheduled: { EnabledByTerminalSettings: true } }));
  override getDaysOrderTimeValues = jest.fn(async () => days);
  override getTimeOrderTimeValues = (_id: unknown, _type: unknown, _gmt: unknown, { date }: OrderDay) => {
    this.asked.push(date);
    return new Promise<OrderTimeSlot[]>((resolve) => this.waiting.set(date, resolve));
  };
  answer(dayValue: number): void {
    const slot = { label: `18:0${dayValue}`, date: dayValue * 1000, day: '', dayValue };
    this.waiting.get(dayValue)?.([slot]);
  }
}

let times: Times;
beforeEach(() => {
  jest.useFakeTimers();
  times = new Times();
  Injector.getInstance().inject(TerminalTimeManager, times);
});
afterEach(() => jest.useRealTimers());

const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

async function open(state: Parameters<typeof storeWith>[0] = { clientState: { OrderType: 0 } }) {
  const navigation = navigationForTest();
  const route = { key: 'time', name: 'OrderTimeSelectScreen' };
  render(
    <Provider store={storeWith(state)}>
      <OrderTimeSelectScreen
        {...({ navigation, route } as unknown as ScreenProps<'OrderTimeSelectScreen'>)}
      />
    </Provider>,
  );
  await pass(100);
  return navigation;
}

const choose = async (name: string, time = 100) => {
  fireEvent.press(screen.getByText(name));
  await pass(time);
};
const shown = () => screen.queryAllByText(/^18/).map(({ props }) => props.children);

test('only times of the marked day can be chosen', async () => {
  const navigation = await open();
  await choose('1 мая');
  times.answer(1);
  await pass(0);
  expect(shown()).toEqual(['18:01']);

  await choose('18:01');
  await choose('2 мая');
  expect(shown()).toEqual([]);
  fireEvent.press(screen.getByText(/^применить$/i));
  expect(navigation.goBack).not.toHaveBeenCalled();

  await choose('1 мая', 10);
  await choose('2 мая');
  times.answer(1);
  times.answer(2);
  await pass(0);
  expect(times.asked).toEqual([1, 2, 2]);
  expect(shown()).toEqual(['18:02']);
  await choose('18:02');
  fireEvent.press(screen.getByText(/^применить$/i));
  fireEvent.press(screen.getByText(/^применить$/i));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

test("today is the restaurant's, whatever the device's clock says", async () => {
  const diff = -8 * 3_600_000;
  await open({ clientState: { OrderType: 0 }, order: { diff }, restaurants: { settings: { GMT: 3 } } });
  const named = times.getDaysOrderTimeValues.mock.lastCall?.at(3);
  expect(named).toBeLessThan(Date.now() + diff + 1);
});

test('a restaurant that keeps silent is asked again, and its late answer counts', async () => {
  let answer: (limits: LimitOrderPeriod) => void = () => undefined;
  times.limits = new Promise((resolve) => {
    answer = resolve;
  });
  await open();
  await pass(15_000);
  expect(screen.getByText('Не удалось получить ответ от сервера')).toBeTruthy();
  expect(screen.getByText(/^еще раз$/i)).toBeTruthy();
  times.limits = undefined;
  answer(readLimitOrderPeriod({ Scheduled: { EnabledByTerminalSettings: true } }));
  await pass(0);
  expect(screen.getByText('1 мая')).toBeTruthy();
});

test('a restaurant that has closed and takes no orders for later says so', async () => {
  const MinutesSetting = { MinutesSettingType: 1 };
  const closed = { ASAP: { EnabledByTerminalSettings: true }, Scheduled: { MinutesSetting } };
  times.limits = Promise.resolve(readLimitOrderPeriod(closed));
  const { restaurants } = places();
  await open({ restaurants, clientState: { OrderType: 1, SelectedSelfserviceTerminalID: 'T1' } });
  expect(screen.getByText('В данный момент ресторан не работает')).toBeTruthy();
});

test('a day that has no times left says so, also the one that the guest has chosen before', async () => {
  rememberSlot({ label: '21:40', date: 1000, day: '', dayValue: 1 });
  times.getTimeOrderTimeValues = async () => [];
  await open({ clientState: { OrderType: 0, StateOrderData: { DeliveryTime: 1 } } });
  expect(screen.queryByLabelText('Загрузка')).toBeNull();
  await choose('1 мая');
  expect(screen.getByText('На этот день заказы больше не принимаются')).toBeTruthy();
});
