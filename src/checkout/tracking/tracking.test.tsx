import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { AppStore } from '../../app/store';
import { storeWith } from '../../app/storeWith';
import type { CartProduct } from '../../cart/types';
import { AppConfigService } from '../../core/AppConfigService';
import { CacheService } from '../../core/CacheService';
import { Injector } from '../../core/Injector';
import { AnalyticsService } from '../../core/reporting/AnalyticsService';
import { Failing, type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { navigate, navigationRef } from '../../navigation/navigationRef';
import { alert } from '../../platform/alert';
import type { RestaurantSettings } from '../../restaurants/types';
import { ViewSettingsService, ZelvosettingsService } from '../../restaurants/viewSettings';
import { flashMessages } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { OrderStatus } from '../orderInfo/orderStatus';
import type { OrderStep } from '../placing/types';
import { getLastOrderInfo } from '../thunks';
import { IncompleteOrders } from './IncompleteOrders';
import { LastOrderStatus } from './LastOrderStatus';
import { OrderCompleteScreen } from './OrderCompleteScreen';

jest.mock('../../navigation/navigationRef', () => ({
  ...jest.requireActual('../../navigation/navigationRef'),
  navigate: jest.fn(),
}));

class Analytics extends AnalyticsService {}

const { basic, callback, order, orderCancelation, payments } = Theme.dictionary;
const navigationService = {
  navigate: jest.fn(),
  popToRoot: jest.fn(),
} as unknown as ApplicationNavigationService;

const status = (Status: number, orderNumber: string | number = '1042') => ({
  Status,
  StatusTitle: `Status ${Status}`,
  Number: orderNumber,
});

/** Lets the clock run. @param time in ms */
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

/** An order that has come so far. */
const sentBefore = (step: OrderStep, store: AppStore, id = 'new') =>
  ({
    type: 'SENT_ORDER_CHANGED',
    restaurant: '',
    order: { step, id, isPaidAtBank: true, sentAt: 0, sent: store.getState() },
  }) as const;

async function draw(content: React.ReactNode, answers: FakeAnswers, store: AppStore = storeWith({})) {
  const requests = fakeServer(answers);
  const view = render(<Provider store={store}>{content}</Provider>);
  await wait(10);
  return {
    store,
    view,
    count: (path: string) => requests.filter(({ pathname }) => pathname === path).length,
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(alert).mockReset();
  jest.mocked(navigate).mockReset();
  Injector.getInstance().inject(AnalyticsService, new Analytics());
  Injector.getInstance().inject(ViewSettingsService, new ZelvosettingsService());
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

describe('the finished order', () => {
  const open = async (answers: FakeAnswers, store?: AppStore) => {
    const navigation = navigationForTest();
    const props = { navigation, route: { key: 'O', name: 'OrderComplete', params: { orderId: 'new' } } };
    const element = (
      <OrderCompleteScreen {...(props as unknown as Parameters<typeof OrderCompleteScreen>[0])} />
    );
    answers['/api/json/order'] ??= new Failing(500);
    return { navigation, ...(await draw(element, answers, store)) };
  };

  test('there is one question at a time, and the last status ends them', async () => {
    const silent = () => new Promise(() => undefined);
    const answers: FakeAnswers = { '/ajax/checkOrder': silent };
    const { count } = await open(answers);
    await wait(14_000);
    expect(count('/ajax/checkOrder')).toBe(1);
    answers['/ajax/checkOrder'] = status(80);
    await wait(4100);
    expect(screen.getByText('Status 80')).toBeTruthy();
    answers['/ajax/checkOrder'] = status(991);
    await wait(2100);
    const asked = count('/ajax/checkOrder');
    await wait(10_100);
    expect(count('/ajax/checkOrder')).toBe(asked);
    expect(screen.getByText(order.lastOrderProcessingErrorMessage)).toBeTruthy();
    expect(screen.queryByText(callback.willBeSoon)).toBeNull();
  });

  test('an unpaid order is not announced as on its way, and the button leads back to the payment', async () => {
    const answers: FakeAnswers = { '/ajax/checkOrder': status(70, '0') };
    const { navigation } = await open(answers);
    expect(screen.getByText(payments.paymentError)).toBeTruthy();
    expect(screen.queryByText(callback.willBeSoon)).toBeNull();
    fireEvent.press(screen.getByRole('button', { name: basic.close.toUpperCase() }));
    expect(navigation.navigate.mock.calls.map(([name]) => name)).toEqual(['Payment']);
    answers['/ajax/checkOrder'] = status(20);
    await wait(2100);
    expect(screen.getByText(callback.willBeSoon)).toBeTruthy();
  });

  test('a record is shown without its lists, and told to be of no use without its time', async () => {
    const DeliveryTime = { RightNow: true };
    const sums = { Sum: 99.9 * 3, SumWithDiscount: 299.7 };
    const record = { OrderType: 1, Number: '0', DeliveryTime, ...sums };
    await open({ '/ajax/checkOrder': status(110), '/api/json/order': record });
    expect(screen.queryByText(basic.discount)).toBeNull();
    expect(screen.getByText(order.productsNotFound)).toBeTruthy();
    // The number came later than the record.
    expect(screen.getByText('1042')).toBeTruthy();
    screen.unmount();
    await open({ '/ajax/checkOrder': status(110), '/api/json/order': { OrderType: 1 } });
    expect(screen.getByText(new RegExp(order.infoUnknownError))).toBeTruthy();
  });

  // Either the chain or the restaurant lets guests do without a call.
  test.each([
    ['as soon as possible', 0, order.alreadyBegun, 1, true],
    ['for a chosen time', 1_800_000_000, order.success, 0, false],
  ])(
    'how it stands with an order %s, though the next one has begun',
    async (_, DeliveryTime, text, times, enableCallback) => {
      jest.replaceProperty(AppConfigService.getInstance(), 'enableCallback', enableCallback);
      const store = storeWith({
        restaurants: { settings: { AllowDisableCallback: !enableCallback } as RestaurantSettings },
        clientState: { AverageTimeSec: 1500, StateOrderData: { DeliveryTime } },
        order: { callbackState: false },
      });
      await store.dispatch(sentBefore('accepted', store));
      const next = { AverageTimeSec: 2700, StateOrderData: { DeliveryTime: 1_800_000_000 - DeliveryTime } };
      await store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload: next });
      await open({ '/ajax/checkOrder': status(110) }, store);
      expect(screen.getByText(text)).toBeTruthy();
      expect(screen.queryAllByText(/~ 25 минут/)).toHaveLength(times);
    },
  );

  test('a guest whose money is on its way is led home, and the order is still awaited', async () => {
    const store = storeWith({});
    await store.dispatch(sentBefore('unpaid', store));
    const { navigation } = await open({ '/ajax/checkOrder': status(15, '0') }, store);
    fireEvent.press(screen.getByRole('button', { name: basic.close.toUpperCase() }));
    expect(navigation.navigate.mock.calls).toEqual([['Main', { screen: 'home', pop: true }, { pop: true }]]);
    expect(store.getState().sentOrders['']?.step).toBe('unpaid');
  });

  test.each([
    ['before the first answer comes home', undefined, 'Main', []],
    ['while the answer is on its way is led on from the payment', 14, 'Payment', ['OrderComplete']],
  ])('who has paid and leaves %s', async (_, seen, leadsTo, leadsOn) => {
    const store = storeWith({});
    await store.dispatch(sentBefore('unpaid', store));
    // The first look was before he paid.
    store.dispatch({ type: 'GET_ORDER_STATUS_START', orderId: 'new' });
    store.dispatch({ type: 'GET_ORDER_STATUS_SUCCESS', status: 14 });
    const paid = async () => {
      await new Promise((resolve) => setTimeout(resolve, 1500));
      return new Response(JSON.stringify({ error: { code: 0, message: '' }, answer: status(20) }));
    };
    const answers: FakeAnswers = { '/ajax/checkOrder': seen ? status(seen) : paid };
    const { navigation } = await open(answers, store);
    answers['/ajax/checkOrder'] = paid;
    await wait(seen ? 2100 : 10);
    fireEvent.press(screen.getByRole('button', { name: basic.close.toUpperCase() }));
    const [[name] = []] = navigation.navigate.mock.calls;
    expect(name).toBe(leadsTo);
    jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
    jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: 'P', name });
    screen.unmount();
    await wait(1500);
    expect(jest.mocked(navigate).mock.calls.map(([route]) => route)).toEqual(leadsOn);
  });

  test('a refused payment leads no guest to the payment of another cart', async () => {
    const store = storeWith({});
    await store.dispatch(sentBefore('unpaid', store));
    const payload = { Cart: { Content: [{} as CartProduct] } };
    await store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload });
    const { navigation } = await open({ '/ajax/checkOrder': status(70, '0') }, store);
    fireEvent.press(screen.getByRole('button', { name: basic.close.toUpperCase() }));
    expect(navigation.navigate.mock.calls.map(([name]) => name)).toEqual(['Main']);
  });

  test('the guest can leave, though the reset after his last order is still at work', async () => {
    const store = storeWith({ orderInfo: { showOrderInfoLoader: true } });
    await open({ '/ajax/checkOrder': status(110) }, store);
    expect(screen.getByRole('button', { name: basic.close.toUpperCase() })).toBeTruthy();
  });
});

describe('the last order on the home screen', () => {
  const order1 = { transaction_id: 'first', date: 0, currency: 'RUB', items: [], value: 0, shipping: 0 };
  const told = () => flashMessages.current().map(({ message }) => message);

  const follow = async (answers: FakeAnswers) => {
    await CacheService.getInstance().cacheLastOrderAnalyticsData(order1);
    const store = storeWith({ order: { lastOrderInfo: order1 } });
    return draw(<LastOrderStatus isVisible navigationService={navigationService} />, answers, store);
  };

  test('a new status is announced with the number that the order has by then; the last one stays', async () => {
    const answers: FakeAnswers = { '/ajax/checkOrder': status(110, '0') };
    const { count, store } = await follow(answers);
    answers['/ajax/checkOrder'] = status(170, 1042);
    await wait(10_100);
    expect(told()).toContain('Заказ №1042 переведен в статус "Status 170"');
    expect(store.getState().order.lastOrderInfo).toBeUndefined();
    await wait(30_000);
    expect(count('/ajax/checkOrder')).toBe(2);
    expect(screen.getByText('Status 170')).toBeTruthy();
  });

  test.each([
    ['good news', 120, 'success'],
    ['a refused payment', 70, 'danger'],
    ['a cancelled order', 90, 'danger'],
  ])('%s looks like it, and isn’t told over the screen that says it', async (_, next, type) => {
    for (const { id } of flashMessages.current()) flashMessages.dismiss(id);
    const answers: FakeAnswers = { '/ajax/checkOrder': status(15) };
    await follow(answers);
    const front = { key: 'O', name: 'OrderComplete', params: { orderId: 'first' } } as const;
    jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
    const inFront = jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue(front);
    answers['/ajax/checkOrder'] = status(14);
    await wait(10_100);
    expect(told()).toEqual([]);
    inFront.mockReturnValue({ ...front, params: { orderId: 'another' } });
    answers['/ajax/checkOrder'] = status(next);
    await wait(10_100);
    expect(flashMessages.current()).toMatchObject([{ type, duration: 5000 }]);
  });

  test('a late answer about the order before neither shows nor ends the new one', async () => {
    let answerLate = (_: Response) => {};
    const late = () => new Promise<Response>((resolve) => (answerLate = resolve));
    const answers: FakeAnswers = { '/ajax/checkOrder': late };
    const { store } = await follow(answers);
    answers['/ajax/checkOrder'] = status(120, '1043');
    await CacheService.getInstance().cacheLastOrderAnalyticsData({ ...order1, transaction_id: 'second' });
    await act(() => store.dispatch(getLastOrderInfo()));
    answerLate(new Response(JSON.stringify({ error: { code: 0, message: '' }, answer: status(90) })));
    await wait(100);
    expect(screen.getByText('Status 120')).toBeTruthy();
    expect(store.getState().order.lastOrderInfo?.transaction_id).toBe('second');
  });

  test('an order that has come to its end stays with the restaurant that the guest leaves', async () => {
    const { store } = await follow({ '/ajax/checkOrder': status(170) });
    expect(screen.getByText('Status 170')).toBeTruthy();
    act(() => void store.dispatch({ type: 'RESTAURANT_SELECTED', restaurant: 'R2', domain: '' }));
    expect(screen.queryByText('Status 170')).toBeNull();
  });

  test('an order that is on its way stays with the guest who signs out', async () => {
    const { store } = await follow({ '/ajax/checkOrder': status(120) });
    expect(screen.getByText('Status 120')).toBeTruthy();
    await act(async () => store.dispatch({ type: 'LOGOUT_SUCCESS' }));
    await act(() => store.dispatch(getLastOrderInfo()));
    await wait(10_100);
    expect(screen.queryByText('Status 120')).toBeNull();
  });

  test('the status is asked for as soon as the guest comes back to the screen', async () => {
    const { count, store, view } = await follow({ '/ajax/checkOrder': status(15) });
    view.rerender(
      <Provider store={store}>
        <LastOrderStatus isVisible={false} navigationService={navigationService} />
      </Provider>,
    );
    await wait(10);
    expect(count('/ajax/checkOrder')).toBe(2);
  });

  test.each([
    ['waits for its payment', 'unpaid', 14, 'Payment'],
    ['is paid', 'unpaid', 20, 'OrderDetailsScreen'],
    ['is paid, and has only been saved so far', 'accepted', 10, 'OrderDetailsScreen'],
  ] as const)('one press leads on from an order that %s', async (_, step, next, screenName) => {
    const { store } = await follow({ '/ajax/checkOrder': status(next) });
    await act(() => store.dispatch(sentBefore(step, store, 'first')));
    fireEvent.press(screen.getByText(`Status ${next}`));
    expect(jest.mocked(navigationService.navigate).mock.lastCall?.[0]).toBe(screenName);
  });

  test.each([
    [14, 'though other dishes are in the cart', [{} as CartProduct]],
    [15, 'though other dishes are in the cart', [{} as CartProduct]],
    [15, 'with an empty cart too', []],
  ])('an order at %s can be paid, %s', async (next, _, Content) => {
    const processing = { Success: true, SBPResult: { PayUrl: 'https://bank.example' } };
    const { store } = await follow({ '/ajax/checkOrder': status(next), '/api/json/processing': processing });
    await act(() => store.dispatch(sentBefore('unpaid', store, 'first')));
    act(
      () =>
        void store.dispatch({
          type: 'FETCH_CLIENT_STATE_SUCCESS',
          payload: { Cart: { Content } },
        }),
    );
    fireEvent.press(screen.getByText(`Status ${next}`));
    await wait(10);
    expect(jest.mocked(navigate).mock.calls.map(([name]) => name)).toEqual(['SBP_PAYMENT_SCREEN']);
  });

  test('who has read that his order is paid doesn’t read here that it isn’t', async () => {
    const answers: FakeAnswers = { '/ajax/checkOrder': status(14) };
    const { store } = await follow(answers);
    answers['/ajax/checkOrder'] = status(20);
    expect(screen.getByText('Status 14')).toBeTruthy();
    await act(() => store.dispatch(sentBefore('accepted', store, 'first')));
    expect(screen.queryByText('Status 14')).toBeNull();
    await wait(10_100);
    expect(screen.getByText('Status 20')).toBeTruthy();
    answers['/ajax/checkOrder'] = status(70);
    await wait(10_100);
    expect(screen.getByText('Status 70')).toBeTruthy();
  });

  test('a hidden status takes the order away', async () => {
    await follow({ '/ajax/checkOrder': status(950) });
    expect(screen.queryByText(/Status/)).toBeNull();
  });
});

describe('orders that wait for something', () => {
  const waiting = (ID: string) => ({ ID, Created: 0, Items: [1, 2], OrderLifeTime: 9e9 });
  const list = (isVisible: boolean) => (
    <IncompleteOrders isVisible={isVisible} navigationService={navigationService} />
  );
  const titles = () => screen.queryAllByText(orderCancelation.title);

  test('one of them is cancelled once, and its end is told', async () => {
    const refused = () => new Response(JSON.stringify({ error: { code: 1, message: '' } }));
    const answers: FakeAnswers = {
      '/api/json/getOrdersForCancel': [waiting('a'), waiting('b')],
      '/api/orderCancel': refused,
    };
    const { count } = await draw(list(true), answers);
    fireEvent.press(titles()[0] as never);
    const button = () => screen.getByRole('button', { name: orderCancelation.actionButton.toUpperCase() });
    fireEvent.press(button());
    await wait(10);
    expect(alert).toHaveBeenCalledWith(basic.error, orderCancelation.cancelOrderError);

    answers['/api/orderCancel'] = true;
    answers['/api/json/getOrdersForCancel'] = [waiting('b')];
    fireEvent.press(button());
    await wait(10);
    expect(count('/api/orderCancel')).toBe(2);
    expect(titles()).toHaveLength(1);
    expect(count('/client/state')).toBe(1);
  });

  test.each([
    ['', true],
    [', also when the answer gets lost', new Failing(503)],
  ])('whoever cancels the order that he came to pay has nothing left to do there%s', async (_, answer) => {
    const store = storeWith({});
    await store.dispatch(sentBefore('unpaid', store));
    const answers = {
      '/api/json/getOrdersForCancel': [waiting('new')],
      '/api/orderCancel': answer,
      '/ajax/checkOrder': status(OrderStatus.deletedByGuest),
      '/client/state': { Cart: { Content: [] } },
    };
    await draw(list(true), answers, store);
    fireEvent.press(titles()[0] as never);
    fireEvent.press(screen.getByRole('button', { name: orderCancelation.actionButton.toUpperCase() }));
    await wait(10);
    expect(navigationService.popToRoot).toHaveBeenCalled();
    expect(alert).not.toHaveBeenCalled();
  });

  test('an order that has just been placed, and found no way to be paid, is among them', async () => {
    const answers: FakeAnswers = { '/api/json/getOrdersForCancel': [] };
    const { store } = await draw(list(true), answers);
    answers['/api/json/getOrdersForCancel'] = [waiting('new')];
    await act(async () => store.dispatch({ type: 'GET_ORDER_STATUS_START', orderId: 'new' }));
    await wait(10);
    expect(titles()).toHaveLength(1);
  });

  test('what was asked before the guest came back doesn’t count', async () => {
    const answers: FakeAnswers = {
      '/api/json/getOrdersForCancel': () =>
        new Promise<Response>((resolve) => {
          const answer = [waiting('old')];
          setTimeout(() => resolve(new Response(JSON.stringify({ answer }))), 500);
        }),
    };
    const { count, store, view } = await draw(list(false), answers);
    answers['/api/json/getOrdersForCancel'] = [];
    view.rerender(<Provider store={store}>{list(true)}</Provider>);
    await wait(1000);
    expect(count('/api/json/getOrdersForCancel')).toBe(2);
    expect(titles()).toHaveLength(0);
  });

  test('those of the restaurant that the guest has left go, whatever the next one says', async () => {
    const answers: FakeAnswers = { '/api/json/getOrdersForCancel': [waiting('a')] };
    const { store } = await draw(list(true), answers);
    expect(titles()).toHaveLength(1);
    answers['/api/json/getOrdersForCancel'] = 'nonsense';
    act(() => void store.dispatch({ type: 'RESTAURANT_SELECTED', restaurant: 'R2', domain: '' }));
    await wait(10);
    expect(titles()).toHaveLength(0);
  });
});
