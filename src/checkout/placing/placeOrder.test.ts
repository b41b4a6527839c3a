import { type AppStore, configurationStore } from '../../app/store';
import { fetchClientState } from '../../cart/clientState/thunks';
import { updateCartProduct } from '../../cart/lines/thunks';
import { AppConfigService } from '../../core/AppConfigService';
import { CacheService } from '../../core/CacheService';
import { globals } from '../../core/globals';
import { Injector } from '../../core/Injector';
import { AnalyticsService } from '../../core/reporting/AnalyticsService';
import { Failing, type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { frontRoute, navigate, showOnlinePayment } from '../../navigation/navigationRef';
import { alert } from '../../platform/alert';
import type { RestaurantSettings } from '../../restaurants/types';
import { ViewSettingsService, ZelvosettingsService } from '../../restaurants/viewSettings';
import { beginLoad } from '../../store/restaurantWork';
import { flashMessages } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { orderSuccessReset, postOrder, toggleCommentModifier } from '../actions';
import { changeCallbackState } from '../callback/thunks';
import { countAsOrderChange } from '../orderData/changes';
import { changeOrderData } from '../orderData/thunks';
import { refreshOrder } from '../payment/thunks';
import { keepOrder } from './keepOrder';
import { resumeOrder } from './lookForOrder';
import { placeOrder } from './placeOrder';
import type { SentOrder } from './types';

jest.mock('../../navigation/navigationRef', () => ({
  ...jest.requireActual('../../navigation/navigationRef'),
  navigate: jest.fn(),
  showOnlinePayment: jest.fn(),
  frontRoute: jest.fn(() => ({ name: 'Payment' })),
}));

class Analytics extends AnalyticsService {}

const { callback, cart, order, payments, warnings } = Theme.dictionary;
const types = { Undefined: 0, Cash: 1, Online: 3, QR: 6 };

const line = { ID: 'L', ProductID: 'P', Name: 'Soup', Count: 1, Price: { Amount: 300, WithDiscount: 300 } };
const stateWith = (lines: object[], PaymentType = types.Cash, sum = 300) => ({
  OrderType: 1,
  StateOrderData: { PaymentType, Name: 'Anna', Phone: '79990000000', Comment: '' },
  Cart: { Content: lines, ToPayWithMoneyActive: { Amount: sum, WithDiscount: sum } },
});
const filled = stateWith([line]);
const answering = (answer: object) =>
  new Response(JSON.stringify({ error: { code: 0, message: '' }, answer }));
const refused = (code: number, message: string) => () =>
  new Response(JSON.stringify({ error: { code, message } }));

let navigation: jest.Mocked<Pick<ApplicationNavigationService, 'navigate' | 'popToRoot'>>;
const press = () => placeOrder(false);
const opened = () => navigation.navigate.mock.calls.map(([route]) => route);
const told = () => jest.mocked(alert).mock.calls.map(([, text]) => text);

/** With the time, in ms, in which the restaurant has certainly done with the order. */
async function pressAndWait(store: AppStore, time = 30_000) {
  const end = store.dispatch(press());
  await jest.advanceTimersByTimeAsync(time);
  await end;
}

async function setUp(answers: FakeAnswers, state: object = filled) {
  const server: FakeAnswers = {
    '/client/state': state,
    '/ajax/sendOrderV3': { OrderID: 'new' },
    '/api/json/processing': { Success: true },
    '/ajax/checkOrder': { Status: 15 },
    ...answers,
  };
  const requests = fakeServer(server);
  const store = configurationStore();
  await store.dispatch(fetchClientState());
  const count = (path: string) => requests.filter(({ pathname }) => pathname === path).length;
  return { server, store, sent: () => count('/ajax/sendOrderV3'), count };
}

beforeEach(async () => {
  await CacheService.getInstance().removeSentOrders();
  Injector.getInstance().inject(ViewSettingsService, new ZelvosettingsService());
  Injector.getInstance().inject(AnalyticsService, new Analytics());
  navigation = { navigate: jest.fn(), popToRoot: jest.fn() };
  jest.mocked(alert).mockReset();
  jest
    .mocked(navigate)
    .mockReset()
    .mockImplementation((name) => navigation.navigate(name as 'Main'));
  jest.mocked(showOnlinePayment).mockReset();
  for (const { id } of flashMessages.current()) flashMessages.dismiss(id);
  globals.paymentTypes = types;
});
afterEach(async () => {
  jest.useRealTimers();
  // Each reading of the cart has others follow.
  await new Promise((resolve) => setTimeout(resolve, 50));
  jest.restoreAllMocks();
});

test('however often the guest presses, on whichever screen, one cart makes one order', async () => {
  const { store, sent } = await setUp({});
  const presses = [press(), press(), postOrder()];
  await Promise.all(presses.map((one) => store.dispatch(one as ReturnType<typeof press>)));
  expect(sent()).toBe(1);
  expect(opened()).toEqual(['OrderComplete']);
  expect(store.getState().order.orderLoading).toBe(false);
  // Nothing is left to do about it in the next run.
  expect(await CacheService.getInstance().getSentOrders('')).toEqual([]);
});

test.each([
  ['has words of ours', refused(16, 'x'), order.orderSendErrors[16]],
  ['has words of the server', refused(9, 'Корзина пуста'), 'Корзина пуста'],
  ['has no words', refused(9, ''), order.orderSendErrors.default],
])('a refusal that %s is told, and the guest may order again', async (_, answer, text) => {
  const { store } = await setUp({ '/ajax/sendOrderV3': answer });
  await store.dispatch(press());
  expect(told()).toEqual([text]);
  expect(opened()).toEqual([]);
  expect(store.getState().order.orderLoading).toBe(false);
});

test('the cart tells what has become of an order without an answer, be it to the next press', async () => {
  jest.useFakeTimers();
  const { server, store, sent } = await setUp({ '/ajax/sendOrderV3': new Failing(502) });
  await pressAndWait(store);
  // Unreadable after the next one.
  const states: object[] = [filled];
  server['/client/state'] = () => answering(states.shift() ?? {});
  await pressAndWait(store);
  server['/client/state'] = stateWith([]);
  await pressAndWait(store);
  expect(told()).toEqual([warnings.orderConnectionError, warnings.networkRequestError, callback.willBeSoon]);
  expect([sent(), opened()]).toEqual([2, ['Main']]);
});

test('nothing is sent twice while the restaurant may be at work on it, and the guest reads why he waits', async () => {
  jest.useFakeTimers();
  const { server, store, sent } = await setUp({ '/ajax/sendOrderV3': new Failing(502) });
  await pressAndWait(store, 3000);
  expect(told()).toEqual([warnings.orderConnectionError]);
  // Also on a device that keeps nothing.
  jest.spyOn(CacheService.getInstance(), 'getSentOrders').mockResolvedValue([]);
  const end = store.dispatch(press());
  await jest.advanceTimersByTimeAsync(15_000);
  expect([sent(), flashMessages.current()]).toMatchObject([1, [{ message: order.mayBeTaken }]]);
  server['/client/state'] = stateWith([]);
  await jest.advanceTimersByTimeAsync(3000);
  await end;
  expect([sent(), told().at(-1), flashMessages.current()]).toEqual([1, callback.willBeSoon, []]);
});

test('a slow restaurant makes nobody wait much longer before he can order again', async () => {
  const { server, store, sent } = await setUp({ '/ajax/sendOrderV3': new Failing(502) });
  jest.useFakeTimers();
  await pressAndWait(store, 3000);
  server['/client/state'] = async () => {
    await new Promise((resolve) => setTimeout(resolve, 5000));
    return answering(filled);
  };
  store.dispatch(press());
  await jest.advanceTimersByTimeAsync(45_000);
  expect(sent()).toBe(2);
});

const page = 'https://bank.example/1';

test.each<[what: string, answer: () => Response, type: number, left: object[], opens: string]>([
  ['was sent twice by the browser', refused(9, ''), types.Cash, [], 'Main'],
  ['was sent twice by the browser', refused(9, ''), types.QR, [], 'SBP_PAYMENT_SCREEN'],
  ['is answered without an id', () => answering({}), types.QR, [], 'SBP_PAYMENT_SCREEN'],
  ['is answered with nonsense', () => new Response('<html>'), types.QR, [line], 'SBP_PAYMENT_SCREEN'],
])('an order that %s is found', async (_, answer, type, left, opens) => {
  const sendOrder = () => {
    const Created = Date.now() / 1000;
    const old = { ID: 'old', Created: Created - 60 };
    server['/client/state'] = stateWith(left, type);
    server['/api/json/getOrdersForCancel'] = [old, { ID: 'new', Created }];
    return answer();
  };
  const processing = { Success: true, SBPResult: { PayUrl: page } };
  const answers = { '/ajax/sendOrderV3': sendOrder, '/api/json/processing': processing };
  const { server, store, sent } = await setUp(answers, stateWith([line], type));
  await store.dispatch(press());
  expect([sent(), opened(), store.getState().order.orderLoading]).toEqual([1, [opens], false]);
  expect(store.getState().sentOrders['']?.id).toBe(type === types.QR ? 'new' : undefined);
});

test.each([
  ['answers oddly', refused(5, 'x')],
  ['fails', new Failing(404)],
])('while the list of unpaid orders %s, a cart with its dishes is ordered again', async (_, list) => {
  const answers = { '/ajax/sendOrderV3': new Failing(502), '/api/json/getOrdersForCancel': list };
  const { server, store, sent } = await setUp(answers, stateWith([line], types.QR));
  jest.useFakeTimers();
  await pressAndWait(store);
  expect(told()).toEqual([warnings.orderConnectionError]);
  server['/ajax/sendOrderV3'] = async () => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    // The answer is still awaited: what the cart shows tells nothing.
    expect(store.getState().sentOrders['']?.step).toBe('sent');
    return answering({ OrderID: 'new' });
  };
  await pressAndWait(store);
  expect([sent(), store.getState().sentOrders['']?.id]).toEqual([2, 'new']);
  // The first one has been given up.
  expect(await CacheService.getInstance().getSentOrders('')).toHaveLength(1);
});

test('what was asked about the last order, and the time that it had, are no matter of the next one', async () => {
  const answers = { '/ajax/sendOrderV3': new Failing(502), '/api/json/getOrdersForCancel': [] };
  const { server, store, sent } = await setUp(answers, stateWith([line], types.QR));
  const after = (time: number, answer: object) => async () => {
    await new Promise((resolve) => setTimeout(resolve, time));
    return answering(answer);
  };
  const last = () => store.getState().sentOrders[''];
  jest.useFakeTimers();
  await pressAndWait(store);
  server['/api/json/getOrdersForCancel'] = after(2000, [{ ID: 'old', Created: Date.now() / 1000 }]);
  await store.dispatch(fetchClientState());
  server['/api/json/getOrdersForCancel'] = [];
  server['/ajax/sendOrderV3'] = refused(16, 'x');
  await pressAndWait(store, 1000);
  server['/ajax/sendOrderV3'] = after(14_500, { OrderID: 'new' });
  const end = store.dispatch(press());
  await jest.advanceTimersByTimeAsync(14_400);
  expect([sent(), last()?.step, last()?.id]).toEqual([3, 'sent', undefined]);
  await jest.advanceTimersByTimeAsync(1000);
  await end;
  expect(last()?.id).toBe('new');
});

test('an order that has emptied the cart is looked for until the list of unpaid orders tells', async () => {
  const lost = () => {
    server['/client/state'] = stateWith([], types.QR);
    return new Response('', { status: 502 });
  };
  const answers = { '/ajax/sendOrderV3': lost, '/api/json/getOrdersForCancel': new Failing(500) };
  const { server, store, sent } = await setUp(answers, stateWith([line], types.QR));
  jest.useFakeTimers();
  await pressAndWait(store, 3000);
  await pressAndWait(store);
  expect(told()).toEqual([warnings.networkRequestError, warnings.networkRequestError]);
  server['/api/json/getOrdersForCancel'] = [{ ID: 'new', Created: Date.now() / 1000 }];
  await store.dispatch(fetchClientState());
  await jest.advanceTimersByTimeAsync(10);
  expect([sent(), told().at(-1), store.getState().sentOrders['']?.id]).toEqual([
    1,
    order.awaitingPayment,
    'new',
  ]);
});

test('whichever reading of the cart shows that an order was taken, the guest hears of it once', async () => {
  const { server, store } = await setUp({ '/ajax/sendOrderV3': new Failing(502) });
  server['/client/state'] = () => {
    server['/client/state'] = new Failing(500);
    return answering(filled);
  };
  jest.useFakeTimers();
  const end = store.dispatch(press());
  await jest.advanceTimersByTimeAsync(3000);
  await end;
  // He has begun another order meanwhile.
  server['/client/state'] = stateWith([{ ...line, ID: 'M' }]);
  await store.dispatch(fetchClientState());
  await store.dispatch(fetchClientState());
  expect(told()).toEqual([warnings.networkRequestError, callback.willBeSoon]);
});

test.each(['', 'other'])(
  'a cart that is emptied while the answer is long in coming frees the button; the answer (at restaurant "%s") is told no more',
  async (restaurant) => {
    const { api } = globals;
    let answer = () => {};
    const { server, store } = await setUp({});
    server['/ajax/sendOrderV3'] = () => {
      server['/client/state'] = stateWith([]);
      return new Promise((resolve) => {
        answer = () => resolve(answering({ OrderID: 'new' }));
      });
    };
    jest.useFakeTimers();
    store.dispatch(press());
    await jest.advanceTimersByTimeAsync(14_000);
    expect([told(), store.getState().order.orderLoading]).toEqual([[], true]);
    await jest.advanceTimersByTimeAsync(2000);
    expect([told(), store.getState().order.orderLoading]).toEqual([[callback.willBeSoon], false]);

    // He is about to order again.
    store.dispatch({ type: 'ORDER_POST_STARTED' });
    globals.api = { ...api, restaurant };
    answer();
    await jest.advanceTimersByTimeAsync(1000);
    globals.api = api;
    expect([told(), opened(), store.getState().order.orderLoading]).toEqual([
      [callback.willBeSoon],
      ['Main'],
      true,
    ]);
    expect(Object.values(store.getState().sentOrders)[0]?.id).toBe('new');
  },
);

test('who comes back to the restaurant while his order is looked for hears nothing false', async () => {
  const { server, store } = await setUp({ '/ajax/sendOrderV3': new Failing(502) });
  jest.useFakeTimers();
  const end = store.dispatch(press());
  await jest.advanceTimersByTimeAsync(1000);
  beginLoad(store.dispatch, store.getState);
  server['/client/state'] = stateWith([]);
  await store.dispatch(fetchClientState());
  await jest.advanceTimersByTimeAsync(3000);
  await end;
  expect(told()).toEqual([callback.willBeSoon]);
});

test.each([
  ['at the door', types.Cash, callback.willBeSoon, 'OrderComplete'],
  ['at the bank', types.QR, order.awaitingPayment, 'SBP_PAYMENT_SCREEN'],
])(
  'whoever orders other dishes hears of an order that got lost, paid %s, and orders them',
  async (...row) => {
    const [, type, text, opens] = row;
    const answers = {
      '/ajax/sendOrderV3': new Failing(502),
      '/api/json/processing': { Success: true, SBPResult: { PayUrl: page } },
    };
    const { server, store, sent } = await setUp(answers, stateWith([line], type));
    jest.useFakeTimers();
    await pressAndWait(store, 3000);
    server['/client/state'] = stateWith([{ ...line, ID: 'M' }], type);
    server['/ajax/sendOrderV3'] = { OrderID: 'new' };
    server['/api/json/getOrdersForCancel'] = [{ ID: 'old', Created: Date.now() / 1000 }];
    await pressAndWait(store, 1000);
    expect([sent(), told().at(-1), opened()]).toEqual([2, text, [opens]]);
  },
);

test('a lost order that is paid at the door leaves alone what the guest has said since in another tab', async () => {
  const { server, store, count } = await setUp({ '/ajax/sendOrderV3': new Failing(502) });
  jest.useFakeTimers();
  await pressAndWait(store);
  server['/client/state'] = {
    ...filled,
    StateOrderData: { ...filled.StateOrderData, Comment: 'No onions' },
  };
  await store.dispatch(fetchClientState());
  await jest.advanceTimersByTimeAsync(1000);
  expect(count('/cart/setOrderData')).toBe(0);
});

test('a cart that was emptied in another tab is no order, nor is one emptied after a refusal', async () => {
  const { server, store, sent } = await setUp({ '/ajax/sendOrderV3': refused(16, 'x') });
  await store.dispatch(press());
  server['/client/state'] = stateWith([]);
  await store.dispatch(press());
  expect([sent(), told()]).toEqual([1, [order.orderSendErrors[16], cart.empty]]);
  expect(opened()).toEqual(['Cart']);
});

test.each([
  ['at the door', types.Cash, true, callback.willBeSoon],
  ['at the door, for which he wants no call', types.Cash, false, order.alreadyBegun],
  ['at the bank', types.Online, true, order.awaitingPayment],
])('a guest who has gone to another restaurant hears of an order paid %s', async (_, type, call, text) => {
  jest.replaceProperty(AppConfigService.getInstance(), 'enableCallback', true);
  const { api } = globals;
  const answer = () => {
    globals.api = { ...api, restaurant: 'other' };
    return answering({ OrderID: 'new' });
  };
  const { store } = await setUp({ '/ajax/sendOrderV3': answer }, stateWith([line], type));
  store.dispatch({ type: 'CHANGE_CALLBACK_STATE_START', payload: call });
  // It keeps the order for the home page.
  const report = jest.spyOn(Injector.get(AnalyticsService), 'sendOrder');
  await store.dispatch(press());
  globals.api = api;
  expect([told(), opened()]).toEqual([[text], []]);
  expect(report).toHaveBeenCalledWith('new', [expect.objectContaining(line)], 300, undefined, 0);
});

test('the next order goes where this one went, though the server forgets that with each order', async () => {
  const { server, store, count } = await setUp({});
  await store.dispatch(press());
  server['/client/state'] = { Cart: { Content: [] } };
  const read = async () => {
    await store.dispatch(fetchClientState());
    await new Promise((resolve) => setTimeout(resolve, 200));
    return count('/cart/orderType');
  };
  // It is reminded once, and not for ever when it forgets that too.
  expect([await read(), await read()]).toEqual([1, 1]);
  await store.dispatch(orderSuccessReset());
  expect(count('/cart/orderType')).toBe(2);
});

test('an order that is paid at the door stands, whatever comes after it', async () => {
  const { store } = await setUp({ '/api/json/processing': new Failing(500), '/ajax/checkOrder': 'x' });
  await store.dispatch(press());
  expect(opened()).toEqual(['OrderComplete']);
  expect([told(), flashMessages.current()]).toEqual([[], []]);
});

test('the next order waits for nothing that the last one has left to do', async () => {
  const { store, sent } = await setUp({ '/api/json/processing': () => new Promise(() => undefined) });
  await store.dispatch(press());
  await store.dispatch(press());
  expect([sent(), store.getState().order.orderLoading]).toEqual([2, false]);
});

test.each<[what: string, type: number, processing: unknown, opens: string[], isError: boolean]>([
  ['a page', types.Online, { Success: true, PaymentUrl: page }, ['page'], false],
  [
    'a form',
    types.Online,
    { Success: true, PaymentForm: '<form>' },
    ['PsbOrderPaymentProcessingScreen'],
    false,
  ],
  ['both', types.Online, { Success: true, PaymentForm: '<form>', PaymentUrl: page }, [], true],
  ['no success', types.Online, { Success: false, PaymentUrl: page }, [], true],
  ['no answer', types.Online, new Failing(500), [], true],
  ['a link', types.QR, { Success: true, SBPResult: { PayUrl: page } }, ['SBP_PAYMENT_SCREEN'], false],
  ['no link', types.QR, { Success: true }, [], true],
])('the bank gives %s for payment type %s', async (_, type, processing, opens, isError) => {
  const { store } = await setUp({ '/api/json/processing': processing }, stateWith([line], type));
  jest.mocked(showOnlinePayment).mockImplementation(() => navigation.navigate('page' as 'Main'));
  await store.dispatch(press());
  expect(opened()).toEqual(opens);
  const errors = [...told(), ...flashMessages.current().map(({ message }) => message)];
  expect(errors.some((text) => text === payments.paymentError || text === payments.unknownError)).toBe(
    isError,
  );
  expect(store.getState().order.orderLoading).toBe(false);
});

describe('an order waits for its payment at the bank', () => {
  const online = (Hash: string, lines = [line]) => ({ ...stateWith(lines, types.Online), Hash });
  const same = online('a');
  const empty = online('', []);
  const other = online('b');
  const inTime = { ...same, StateOrderData: { PaymentType: 3 } };
  const anew = online('a', [{ ...line, ID: 'M' }]);

  test.each<
    [cart: string, states: object[], status: unknown, leadsTo: 'order' | 'payment' | 'new order' | 'nothing']
  >([
    ['the same cart, paid on another phone', [same], 20, 'order'],
    ['the same cart, not paid', [same], 14, 'payment'],
    ['the same cart, the money on its way', [same], 15, 'payment'],
    ['the same cart, while the kitchen gets slower', [{ ...same, AverageTimeSec: 3600 }], 15, 'payment'],
    ['the same cart for another time', [inTime], 14, 'new order'],
    ['the same cart for another time, the money on its way', [inTime], 15, 'nothing'],
    ['the same cart, refused by the bank', [same], 70, 'new order'],
    ['the same cart, cancelled', [same], 90, 'new order'],
    ['another cart, not paid', [other], 14, 'new order'],
    ['another cart, paid', [other], 20, 'order'],
    ['other dishes, and the first ones paid', [anew], 20, 'new order'],
    ['other dishes, the money on its way', [anew], 15, 'nothing'],
    ['other dishes after an emptied cart', [empty, anew], 15, 'new order'],
    ['the same dishes, chosen anew', [empty, anew], 14, 'new order'],
    ['an emptied cart, paid', [empty], 20, 'order'],
    ['an emptied cart, not paid', [empty], 14, 'payment'],
    ['an emptied cart, refused by the bank', [empty], 70, 'payment'],
  ])('%s', async (_, states, Status, leadsTo) => {
    const sendOrder = () => {
      if (states[0] === empty) server['/client/state'] = empty;
      return answering({ OrderID: 'new' });
    };
    const processing = { Success: true, PaymentUrl: page };
    const { server, store, count, sent } = await setUp(
      { '/ajax/sendOrderV3': sendOrder, '/api/json/processing': processing },
      same,
    );
    await store.dispatch(press());
    server['/ajax/checkOrder'] = { Status };
    for (const state of states) {
      server['/client/state'] = state;
      await store.dispatch(fetchClientState());
    }
    await store.dispatch(press());
    expect([jest.mocked(navigate).mock.calls.length, count('/api/json/processing'), sent()]).toEqual(
      { order: [1, 1, 1], payment: [0, 2, 1], 'new order': [0, 2, 2], nothing: [0, 1, 1] }[leadsTo],
    );
    expect(told()).toEqual(leadsTo === 'nothing' ? [order.earlierBeingPaid] : []);
    if (leadsTo !== 'nothing') return;
    jest.mocked(alert).mock.lastCall?.[2]?.[0]?.onPress?.();
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect(showOnlinePayment).toHaveBeenCalledTimes(2);
  });

  test('without an answer about it nothing is sent, and a cancelled one leaves an empty cart', async () => {
    const { server, store, sent } = await setUp({}, same);
    await store.dispatch(press());
    server['/client/state'] = empty;
    server['/ajax/checkOrder'] = new Failing(500);
    await store.dispatch(press());
    server['/ajax/checkOrder'] = { Status: 90 };
    await store.dispatch(press());
    expect([sent(), told()]).toEqual([1, [payments.unknownError, warnings.networkRequestError, cart.empty]]);
    expect(opened()).toEqual(['Main', 'Cart']);
  });

  test('who presses once more before the cart has been read again orders nothing twice', async () => {
    const { server, store, sent } = await setUp({ '/ajax/checkOrder': { Status: 14 } }, same);
    server['/ajax/sendOrderV3'] = () => {
      server['/client/state'] = async () => {
        await new Promise((resolve) => setTimeout(resolve, 50));
        return answering(same);
      };
      return answering({ OrderID: 'new' });
    };
    await store.dispatch(press());
    await store.dispatch(press());
    expect(sent()).toBe(1);
  });

  test.each([
    ['holds his name with a blank', { Name: 'Anna ' }, { Name: 'Anna ' }],
    ['leaves out his phone’s first digit from then on', { Phone: '79990000000' }, { Phone: '9990000000' }],
  ])('who presses once more orders nothing twice where the restaurant %s', async (_, before, after) => {
    const holding = (form: object) => ({ ...same, StateOrderData: { PaymentType: types.Online, ...form } });
    const { server, store, sent } = await setUp({ '/ajax/checkOrder': { Status: 14 } }, holding(before));
    server['/ajax/sendOrderV3'] = () => {
      server['/client/state'] = holding(after);
      return answering({ OrderID: 'new' });
    };
    await store.dispatch(press());
    await store.dispatch(press());
    expect(sent()).toBe(1);
  });

  test('nor does he when an earlier version has kept the order', async () => {
    const { store, sent } = await setUp({ '/ajax/checkOrder': { Status: 14 } }, same);
    await store.dispatch(press());
    await store.dispatch(fetchClientState());
    const { choices, ...known } = store.getState().sentOrders[''] as SentOrder;
    expect(choices).toBeDefined();
    store.dispatch(keepOrder({ ...known, kept: '["a",[["L",1]],{"name":"Anna"},[null,null,null,null]]' }));
    await store.dispatch(press());
    expect(sent()).toBe(1);
  });

  test('who says once more that he wants a call, which the restaurant forgets with the order, orders nothing twice', async () => {
    const withCall = { ...same, UserOrderedCallback: true };
    const { server, store, sent } = await setUp({ '/ajax/checkOrder': { Status: 14 } }, withCall);
    server['/ajax/sendOrderV3'] = () => {
      server['/client/state'] = same;
      return answering({ OrderID: 'new' });
    };
    await store.dispatch(press());
    await store.dispatch(fetchClientState());
    server['/client/state'] = withCall;
    await store.dispatch(press());
    expect(sent()).toBe(1);
  });

  describe('at a restaurant that empties the form with each order', () => {
    const DeliveryTime = Math.floor(Date.now() / 1000) + 86_400;
    const form = { Name: 'Anna', Comment: 'No onions', DeliveryTime, PaymentType: types.Online };

    async function order(cartAfterwards: object = same) {
      const ordered: object[] = [];
      const held = () => (server['/client/state'] as typeof same).StateOrderData;
      const sendOrder = () => {
        ordered.push(held());
        server['/client/state'] = { ...cartAfterwards, StateOrderData: { DeliverRightNow: true } };
        return answering({ OrderID: `${ordered.length}` });
      };
      const { server, store, count } = await setUp(
        { '/ajax/sendOrderV3': sendOrder },
        { ...same, StateOrderData: form },
      );
      const takeForm = ({ searchParams }: URL) => {
        const said = (name: string) => searchParams.get(name) ?? '';
        const StateOrderData = {
          Name: said('name'),
          Comment: said('comment'),
          DeliveryTime: Number(said('deliveryTime')),
          PaymentType: Number(said('paymentType')),
        };
        server['/client/state'] = { ...same, StateOrderData };
        return answering({});
      };
      const formAnswers: ((url: URL) => unknown)[] = [takeForm];
      server['/cart/setOrderData'] = (url: URL) => (formAnswers.shift() ?? takeForm)(url);
      const pressAt = async (Status: number) => {
        server['/ajax/checkOrder'] = { Status };
        await store.dispatch(press());
        await new Promise((resolve) => setTimeout(resolve, 50));
      };
      return { server, ordered, held, store, count, formAnswers, pressAt };
    }

    test('another card orders the same again, and the next order begins with an empty one', async () => {
      const { ordered, held, pressAt } = await order();
      await pressAt(14);
      await pressAt(14);
      expect(ordered).toEqual([form]);
      await pressAt(70);
      expect(ordered).toEqual([form, form]);
      await pressAt(20);
      expect(held()).toEqual({ Name: '', Comment: '', DeliveryTime: 0, PaymentType: 0 });
    });

    const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
    /** The line is back soon. */
    const getLost = async () => {
      await wait(200);
      throw new TypeError('Failed to fetch');
    };

    test('nothing is ordered twice when it gets lost on its way back', async () => {
      const { ordered, held, formAnswers, pressAt } = await order();
      formAnswers.unshift(getLost);
      await pressAt(14);
      await wait(1000);
      expect(held()).toEqual(form);
      await pressAt(14);
      expect(ordered).toHaveLength(1);
    });

    test('it comes back from the next order, too, however long the reading after the last one takes', async () => {
      const { server, ordered, held, formAnswers, pressAt } = await order();
      const [takeForm] = formAnswers;
      formAnswers[0] = (url) => {
        const answer = takeForm?.(url);
        const state = server['/client/state'] as typeof same;
        server['/client/state'] = async () => {
          server['/client/state'] = state;
          await wait(150);
          return answering(state);
        };
        return answer;
      };
      await pressAt(14);
      const take = server['/ajax/sendOrderV3'] as () => Response;
      server['/ajax/sendOrderV3'] = () => wait(200).then(take);
      await pressAt(70);
      expect(ordered).toEqual([form, form]);
      expect(held()).toEqual(form);
    });

    test('other dishes wait for the money that is on its way, though he has changed the cart at once', async () => {
      const { server, ordered, formAnswers, pressAt } = await order();
      const [takeForm] = formAnswers;
      formAnswers[0] = (url) => {
        const answer = takeForm?.(url);
        server['/client/state'] = { ...anew, StateOrderData: form };
        return answer;
      };
      await pressAt(14);
      await pressAt(15);
      expect(ordered).toHaveLength(1);
    });

    test('it comes back though an older reading still shows it after the order', async () => {
      const { server, held, store, pressAt } = await order();
      const take = server['/ajax/sendOrderV3'] as () => Response;
      const late = (answer: object, time: number) => async () => {
        await wait(time);
        return answering(answer);
      };
      server['/api/json/processing'] = late({ Success: true }, 100);
      server['/ajax/sendOrderV3'] = () => {
        server['/client/state'] = late({ ...same, StateOrderData: form }, 50);
        store.dispatch(fetchClientState());
        return take();
      };
      await pressAt(14);
      expect(held()).toEqual(form);
    });

    test('it stays on the screen when the guest says meanwhile how he gets his receipt', async () => {
      const { server, store, formAnswers, pressAt } = await order();
      const [takeForm] = formAnswers;
      formAnswers[0] = async (url) => {
        await wait(30);
        return takeForm?.(url);
      };
      server['/api/json/processing'] = () => {
        store.dispatch(changeOrderData(() => ({ receiptSendType: 3 }), true));
        return answering({ Success: true });
      };
      const shown = new Set<unknown>();
      const look = () => shown.add(store.getState().clientState.StateOrderData?.PaymentType);
      store.subscribe(() => setTimeout(look));
      await pressAt(14);
      expect([...shown]).toEqual([types.Online]);
    });

    test.each<[string, object]>([
      ['adds a dish', { Cart: { ...same.Cart, Content: [line, { ...line, ID: 'another' }] } }],
      ['adds a paid service', { ServiceFee: { Active: true, Cost: 29 } }],
      ['pays with points', { Cart: { ...same.Cart, PartialPayPoints: 200 } }],
    ])('a guest who %s while it comes back wants another order', async (_, change) => {
      const { server, ordered, formAnswers, pressAt } = await order();
      const [takeForm] = formAnswers;
      formAnswers[0] = (url) => {
        const answer = takeForm?.(url);
        server['/client/state'] = { ...(server['/client/state'] as typeof same), ...change };
        return answer;
      };
      await pressAt(14);
      await pressAt(14);
      expect(ordered).toEqual([form, form]);
    });

    test.each([
      [
        'what the guest says meanwhile counts',
        'No salt',
        ({ dispatch }: AppStore) => dispatch(changeOrderData(() => ({ comment: 'No salt' }))),
      ],
      [
        'a sign-out leaves nothing of it',
        '',
        ({ dispatch }: AppStore) => dispatch({ type: 'LOGOUT_SUCCESS' }),
      ],
    ])('when it gets lost, %s', async (_, comment, act) => {
      const { held, store, formAnswers, pressAt } = await order();
      formAnswers.unshift(getLost);
      await pressAt(14);
      act(store);
      await wait(1500);
      expect(held()).toMatchObject({ Comment: comment });
    });

    test('what the guest has said of the next order before the last one was paid stays', async () => {
      const { held, store, pressAt } = await order();
      await pressAt(14);
      await store.dispatch(changeOrderData(() => ({ comment: 'No salt' })));
      await pressAt(20);
      expect(held()).toEqual({ ...form, Comment: 'No salt' });
    });

    test('a restaurant that doesn’t take it back isn’t asked again and again', async () => {
      const { count, formAnswers, pressAt } = await order();
      formAnswers.unshift(...Array.from({ length: 9 }, () => () => new Response('', { status: 502 })));
      await pressAt(14);
      await wait(1500);
      expect(count('/cart/setOrderData')).toBe(1);
    });

    test('nor is its cart read again and again when the form wants a receipt by e-mail without an address', async () => {
      const { server, store, count, pressAt } = await order();
      const take = server['/ajax/sendOrderV3'] as () => Response;
      server['/client/state'] = { ...same, StateOrderData: { ...form, ReceiptSendType: 1 } };
      server['/ajax/sendOrderV3'] = () => {
        const answer = take();
        server['/client/state'] = () => wait(5).then(() => answering({ ...same, StateOrderData: {} }));
        return answer;
      };
      await pressAt(14);
      await wait(200);
      const before = count('/client/state');
      await wait(200);
      expect(count('/client/state')).toBe(before);
      expect(store.getState().sentOrders['']?.step).toBe('unpaid');
    });

    test('the next cart gets nothing of it', async () => {
      const { count, pressAt } = await order(stateWith([]));
      await pressAt(14);
      expect(count('/cart/setOrderData')).toBe(0);
    });
  });

  test('it is there again when the next order is refused', async () => {
    const { server, store, sent } = await setUp({}, same);
    await store.dispatch(press());
    server['/client/state'] = anew;
    server['/ajax/sendOrderV3'] = refused(16, 'x');
    server['/ajax/checkOrder'] = { Status: 14 };
    await store.dispatch(press());
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect([sent(), store.getState().sentOrders['']?.id]).toEqual([2, 'new']);
  });

  test('it is there again when the next order is done', async () => {
    const { server, store, sent } = await setUp({}, same);
    await store.dispatch(press());
    server['/client/state'] = stateWith([{ ...line, ID: 'M' }]);
    server['/ajax/sendOrderV3'] = { OrderID: 'next' };
    server['/ajax/checkOrder'] = { Status: 14 };
    await store.dispatch(press());
    expect([sent(), store.getState().sentOrders['']?.id]).toEqual([2, 'next']);
    server['/client/state'] = empty;
    await store.dispatch(orderSuccessReset());
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect(store.getState().sentOrders['']?.id).toBe('new');
  });

  test('a short failure of the question how to pay goes unnoticed; after a longer one the next press asks', async () => {
    const answers = [new Failing(500), new Failing(500), new Failing(500)];
    const { server, store, count, sent } = await setUp({}, same);
    server['/api/json/processing'] = () => {
      const failing = answers.pop();
      if (failing) return new Response('', { status: failing.status });
      server['/client/state'] = empty;
      return answering({ Success: true, PaymentUrl: page });
    };
    server['/client/state'] = same;
    await store.dispatch(press());
    server['/client/state'] = empty;
    expect(showOnlinePayment).not.toHaveBeenCalled();
    await store.dispatch(press());
    expect(showOnlinePayment).toHaveBeenCalledTimes(1);
    expect([count('/api/json/processing'), sent()]).toEqual([4, 1]);
  });

  test('a guest whose money is on its way reloads the application, and isn’t asked for it twice', async () => {
    const { store, count, sent } = await setUp(
      { '/api/json/processing': { Success: true, PaymentUrl: page } },
      same,
    );
    await store.dispatch(press());
    const restarted = configurationStore();
    await restarted.dispatch(resumeOrder());
    await restarted.dispatch(press());
    expect([count('/api/json/processing'), sent()]).toEqual([2, 1]);
  });

  test.each([
    ['here', false, [['', '']], []],
    // What the server and the device hold is the next guest's already.
    ['in another tab', true, [], [expect.anything()]],
  ])(
    'nothing of it is left in this tab to who comes after a guest who signs out %s',
    async (_, isElsewhere, sent, kept) => {
      const { server, store } = await setUp({}, same);
      await store.dispatch(press());
      const forms: URLSearchParams[] = [];
      server['/cart/setOrderData'] = ({ searchParams }: URL) => {
        forms.push(searchParams);
        return answering({});
      };
      await store.dispatch({ type: 'LOGOUT_SUCCESS', isElsewhere });
      await new Promise((resolve) => setTimeout(resolve, 50));
      expect(forms.map((form) => [form.get('name'), form.get('phone')])).toEqual(sent);
      expect(store.getState().sentOrders).toEqual({});
      expect(await CacheService.getInstance().getSentOrders('')).toEqual(kept);
    },
  );
});

test.each([
  ['taken', () => answering({ OrderID: 'new' })],
  ['refused', refused(16, 'x')],
])('an order that is %s after the guest has signed out is no matter of the next one', async (_, answer) => {
  const signOutFirst = async () => {
    await store.dispatch({ type: 'LOGOUT_SUCCESS' });
    await new Promise((resolve) => setTimeout(resolve, 50));
    changesBefore = count('/cart/setOrderData');
    return answer();
  };
  let changesBefore: number | undefined;
  const answers = { '/ajax/sendOrderV3': signOutFirst };
  const { store, count, sent } = await setUp(answers, stateWith([line], types.Online));
  await store.dispatch(press());
  await new Promise((resolve) => setTimeout(resolve, 50));
  // The restaurant would refuse an order without a name.
  expect([changesBefore, count('/cart/setOrderData')]).toEqual([0, 1]);
  expect([sent(), told(), opened(), store.getState().sentOrders]).toEqual([1, [], [], {}]);
  expect(store.getState().order).toMatchObject({ orderLoading: false, lastOrderInfo: undefined });
  expect(await CacheService.getInstance().getSentOrders('')).toEqual([]);
});

test('a name that did not arrive leads back to the form before anything is ordered', async () => {
  const { store, sent } = await setUp({});
  const guest = { name: 'Boris', phone: '9990000000', comment: '' };
  store.dispatch({ type: 'KEEP_UNSENT_ORDER_FORM', payload: guest });
  await store.dispatch(press());
  expect([sent(), opened()]).toEqual([0, ['Order']]);
});

test('an order that has lost its place in another tab leads back to where that is chosen', async () => {
  const { server, store, sent } = await setUp({});
  server['/client/state'] = { ...filled, OrderType: 0 };
  await store.dispatch(placeOrder());
  expect([sent(), opened()]).toEqual([0, ['Order']]);
});

test('a wish that a refused order has left in the comment is on after a restart, and can be taken back', async () => {
  const inHall = (Comment: string) => {
    const { StateOrderData, ...state } = filled;
    return { ...state, OrderType: 2, StateOrderData: { ...StateOrderData, Comment } };
  };
  const { server, store } = await setUp({ '/ajax/sendOrderV3': refused(16, '') }, inHall('Code 12'));
  const comments: (string | null)[] = [];
  server['/cart/setOrderData'] = ({ searchParams }: URL) => {
    comments.push(searchParams.get('comment'));
    server['/client/state'] = inHall(comments.at(-1) ?? '');
    return new Response(JSON.stringify({ error: { code: 0, message: '' } }));
  };
  await store.dispatch(toggleCommentModifier('safe', 'No contact'));
  await store.dispatch(press());

  const restarted = configurationStore();
  await restarted.dispatch(fetchClientState());
  await restarted.dispatch(refreshOrder());
  expect(restarted.getState().order.commentModifiers).toEqual({ safe: 'No contact' });
  await restarted.dispatch(toggleCommentModifier('safe', null));
  await restarted.dispatch(press());
  expect(comments).toEqual(['No contact\nCode 12', 'Code 12']);
});

test('a guest who closed the application while he ordered is told at his next press, or when he is back', async () => {
  const { server, store } = await setUp({ '/ajax/sendOrderV3': () => new Promise(() => undefined) });
  store.dispatch(press());
  await new Promise((resolve) => setTimeout(resolve, 50));
  server['/client/state'] = stateWith([]);
  const [kept] = await CacheService.getInstance().getSentOrders('');
  for (const [act, step, name] of [
    [press, 'sent', 'Payment'],
    [resumeOrder, 'sent', 'Order'],
    [resumeOrder, 'late', 'Menu'],
  ] as const) {
    jest.mocked(frontRoute).mockReturnValueOnce({ key: '', name });
    const order: SentOrder = { ...(kept as SentOrder), step };
    await CacheService.getInstance().cacheSentOrder('', order);
    await configurationStore().dispatch(act());
  }
  expect(told()).toEqual([callback.willBeSoon, callback.willBeSoon, callback.willBeSoon]);
  // Who was about to order has nothing to go on with.
  expect(opened()).toEqual(['Main', 'Main']);
});

test('an empty cart tells nothing of an order that got lost hours ago', async () => {
  const { store } = await setUp({});
  const sent: SentOrder = { step: 'late', isPaidAtBank: false, sentAt: 0, sent: store.getState() };
  await CacheService.getInstance().cacheSentOrder('', { ...sent, sentAt: Date.now() - 2 * 3_600_000 });
  fakeServer({ '/client/state': stateWith([]) });
  await configurationStore().dispatch(resumeOrder());
  expect(told()).toEqual([]);
});

test('nobody waits longer for an order that he has sent while his clock was fast', async () => {
  const { store, sent } = await setUp({});
  const sentAt = Date.now() + 3_600_000;
  const late: SentOrder = { step: 'late', isPaidAtBank: false, sentAt, sent: store.getState() };
  await CacheService.getInstance().cacheSentOrder('', late);
  jest.useFakeTimers();
  store.dispatch(press());
  await jest.advanceTimersByTimeAsync(30_000);
  expect(sent()).toBe(1);
});

test('an order that was on its way at a reload isn’t sent again before it had its time', async () => {
  const { server, store, sent } = await setUp(
    { '/ajax/sendOrderV3': () => new Promise(() => undefined), '/api/json/getOrdersForCancel': [] },
    stateWith([line], types.QR),
  );
  jest.useFakeTimers();
  store.dispatch(press());
  await jest.advanceTimersByTimeAsync(50);
  const restarted = configurationStore();
  const end = restarted.dispatch(press());
  await jest.advanceTimersByTimeAsync(10_000);
  expect(sent()).toBe(1);
  server['/api/json/getOrdersForCancel'] = [{ ID: 'new', Created: Date.now() / 1000 }];
  await jest.advanceTimersByTimeAsync(3000);
  await end;
  expect([sent(), restarted.getState().sentOrders['']?.id]).toEqual([1, 'new']);
});

test('what an earlier version has left of an order is no order', async () => {
  await CacheService.getInstance().cacheSentOrder('', {
    isUnpaid: true,
    id: 'old',
    sentAt: 1,
  } as object as SentOrder);
  const { store, sent } = await setUp({});
  await store.dispatch(resumeOrder());
  await store.dispatch(press());
  expect([sent(), opened()]).toEqual([1, ['OrderComplete']]);
});

test('an order waits for the last change of its cart', async () => {
  let change = (_: Response) => {};
  const updateProduct = () => new Promise<Response>((resolve) => (change = resolve));
  const { store, sent } = await setUp({ '/cart/updateProduct': updateProduct });
  store.dispatch(updateCartProduct(line, 2));
  const end = store.dispatch(press());
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(sent()).toBe(0);
  change(answering({ CartChanged: true }));
  await end;
  expect(sent()).toBe(1);
});

test('nothing is ordered for a time that is over, in spite of whichever warning', async () => {
  const day = 86_400;
  for (const [DeliveryTime, orders] of [
    [Date.now() / 1000 - day, 0],
    [Date.now() / 1000 + day, 1],
  ] as const) {
    const StateOrderData = { ...filled.StateOrderData, DeliverRightNow: false, DeliveryTime };
    const { store, sent } = await setUp({}, { ...filled, StateOrderData });
    await store.dispatch(press());
    expect(sent()).toBe(orders);
  }
});

test('a phone that sleeps in the middle of an order sends nothing that the guest no longer means', async () => {
  const { server, store, sent } = await setUp({});
  const proceed = async () => {
    jest.mocked(alert).mock.lastCall?.[2]?.[0]?.onPress?.();
    await new Promise((resolve) => setTimeout(resolve, 100));
  };
  server['/client/state'] = stateWith([line], types.Cash, 350);
  await store.dispatch(press());
  server['/client/state'] = stateWith([line], types.Cash, 400);
  await proceed();
  expect(sent()).toBe(0);
  expect(told().at(-1)).toContain('400');

  const now = Date.now();
  server['/client/state'] = () => {
    jest.spyOn(Date, 'now').mockImplementation(() => now + 9 * 3_600_000);
    return answering(stateWith([line], types.Cash, 400));
  };
  await proceed();
  expect([sent(), told().at(-1)]).toEqual([0, warnings.networkRequestError]);
  await store.dispatch(press());
  expect(sent()).toBe(1);
});

test('a guest whose last change makes another sum is asked, and nothing goes out while a change is lost', async () => {
  const { server, store, sent } = await setUp({});
  server['/client/state'] = stateWith([line], types.Cash, 350);
  jest.mocked(alert).mockImplementation((_title, _text, buttons) => buttons?.at(-1)?.onPress?.());
  await store.dispatch(press());
  expect(told()).toEqual([`${order.amountTotal}: 350 ${globals.currency.main.sign}`]);

  // While the cart is read for the order.
  server['/client/state'] = () => {
    server['/client/state'] = filled;
    countAsOrderChange(Promise.reject(new Error('Refused'))).catch(() => undefined);
    return answering(filled);
  };
  await store.dispatch(press());
  // He presses once more before he can have read of it, and then knowing it.
  await store.dispatch(press());
  expect(sent()).toBe(0);
  const now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now + 1500);
  await store.dispatch(press());
  expect(sent()).toBe(1);
});

test('an answer about the call that got lost is sent again before the order, which goes out in any case', async () => {
  const { server, store, sent, count } = await setUp({ '/cart/setCallbackState': new Failing(502) });
  const settings = { CallbackNeeded: 0, AllowDisableCallback: true } as RestaurantSettings;
  store.dispatch({ type: 'GET_RESTAURANT_SETTINGS_SUCCESS', settings });
  jest.useFakeTimers();
  store.dispatch(changeCallbackState(false));
  await jest.advanceTimersByTimeAsync(2000);
  server['/ajax/sendOrderV3'] = refused(16, 'x');
  server['/cart/setCallbackState'] = () => new Promise(() => {});
  await pressAndWait(store, 20_000);
  expect([count('/cart/setCallbackState'), sent()]).toEqual([2, 1]);
  server['/cart/setCallbackState'] = true;
  server['/client/state'] = { ...filled, UserOrderedCallback: false };
  for (const _ of [1, 2]) await pressAndWait(store);
  expect([count('/cart/setCallbackState'), sent()]).toEqual([3, 3]);
});
