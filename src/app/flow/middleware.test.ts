import { Address } from '../../addresses/Address';
import type { UserProfile } from '../../cabinet/types';
import type { ClientState } from '../../cart/types';
import { keepOrder } from '../../checkout/placing/keepOrder';
import type { SentOrder } from '../../checkout/placing/types';
import { AppConfigService } from '../../core/AppConfigService';
import { CacheService } from '../../core/CacheService';
import { globals } from '../../core/globals';
import { Injector } from '../../core/Injector';
import { Failing, type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import type { StoredProduct } from '../../menu/types';
import { alert } from '../../platform/alert';
import { openLink } from '../../platform/links';
import { TerminalTimeManager } from '../../restaurants/timing/TerminalTimeManager';
import type { TerminalScheduleState } from '../../restaurants/timing/types';
import type { RestaurantSettings, Terminal } from '../../restaurants/types';
import { ViewSettingsService, ZelvosettingsService } from '../../restaurants/viewSettings';
import { storeWith } from '../storeWith';

jest.mock('../../platform/links', () => ({ openLink: jest.fn(async () => undefined) }));

const mockWork = jest.fn();
jest.mock('../../menu/thunks', () => ({ fetchData: () => async () => mockWork('menu') }));
jest.mock('./restaurantLoad', () => ({ setStateSource: async () => undefined }));
jest.mock('../../cart/thunks', () => ({
  addProductToCart: (product: unknown) => async () => mockWork('add', product),
}));
jest.mock('../../checkout/destination/thunks', () => ({
  setSelfServiceTerminal: (terminal: Terminal) => async () => mockWork('terminal', terminal.ID),
}));
jest.mock('../../addresses/thunks', () => ({
  fetchAddresses: () => async () => undefined,
  setDeliveryAddressWithTerminalSelect: (address: Address) => async () =>
    mockWork('address', address.getAppId()),
}));

const settings = new ZelvosettingsService();
const home = new Address({ app_id: 'HOME', street: 'Садовая', house: '5' }).toObject();
const product = { ID: 'P1', Name: 'Борщ', HasOptions: false, HasModifiers: false } as StoredProduct;

beforeEach(() => {
  Injector.getInstance().inject(ViewSettingsService, settings);
  fakeServer({});
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

describe('back from the background', () => {
  const now = 1_000_000_000;

  test.each([
    ['60.2 s are a minute: nothing is read again', 60_200, { dataLoaded: true }, '1.00', []],
    ['61 s are more', 61_000, { dataLoaded: true }, '1.02', [['menu']]],
    ['without data there is nothing to refresh', 61_000, {}, '1.02', []],
    [
      'a restaurant whose load broke off lacks more than its menu',
      61_000,
      { dataLoaded: true, initFail: true, failedRestaurantId: 'R2' },
      '1.02',
      [],
    ],
  ])('%s', async (_, away, application, timeInBackground, work) => {
    const store = storeWith({ application });
    const clock = jest.spyOn(Date, 'now').mockReturnValue(now);
    await store.dispatch({ type: 'APP_BACKGROUND_STATE_CHANGE', backgroundState: 'background' });
    await store.dispatch({ type: 'APP_BACKGROUND_STATE_CHANGE', backgroundState: 'background' });
    expect(store.getState().application.startBackgroundTime).toBe(now);

    clock.mockReturnValue(now + away);
    await store.dispatch({ type: 'APP_BACKGROUND_STATE_CHANGE', backgroundState: 'active' });
    expect(store.getState().application).toMatchObject({ timeInBackground, startBackgroundTime: 0 });
    expect(mockWork.mock.calls).toEqual(work);
  });
});

test('after a long absence the restaurant tells anew what changes with the hour, and who the guest is', async () => {
  const kitchen = { ID: 'T1', DepartmentID: 'K1', Active: true, NotWorkingOnScheduleNow: false };
  const district = { ID: 'D1', Active: true, Departments: [{ Terminals: [kitchen] }] };
  fakeServer({
    '/api/json/restaurant': {
      R1: { DeliveryTargets: [{ ID: 'C1', Active: true, DistrictsPrices: [district] }] },
    },
    '/api/v2/json/restaurant/settings': { GMT: 3 },
    '/api/json/action': [{ ID: 'A1', Title: 'Завтраки', Active: { Enable: 1 }, Perpetual: true }],
    '/api/json/limitOrderPeriod': { ASAP: { AvailableNow: true }, Scheduled: {} },
    '/api/json/v2/profile': () => Response.json({ error: { code: 8192, message: 'Необходимо войти' } }),
  });
  globals.api = { ...globals.api, restaurant: 'R1' };
  Injector.getInstance().inject(TerminalTimeManager, new TerminalTimeManager());
  const store = storeWith({
    application: {
      dataLoaded: true,
      backgroundState: 'background',
      startBackgroundTime: Date.now() - 600_000,
    },
    cabinet: { profile: { userId: 'U1' } as UserProfile },
    clientState: { OrderType: 1, SelectedSelfserviceTerminalID: 'T1' },
    restaurants: { settings: { GMT: 2 } as RestaurantSettings, askedAt: { info: 1, promotions: 1 } },
    terminal: { terminalSchedule: { canOrderNow: false } as TerminalScheduleState },
  });
  const sent: SentOrder = {
    step: 'unpaid',
    id: 'his',
    isPaidAtBank: true,
    sentAt: 1,
    sent: store.getState(),
  };
  store.dispatch(keepOrder(sent));
  await CacheService.getInstance().cacheLastOrderAnalyticsData({ transaction_id: 'his' });
  await store.dispatch({ type: 'APP_BACKGROUND_STATE_CHANGE', backgroundState: 'active' });
  await new Promise((resolve) => setTimeout(resolve, 50));
  const { cabinet, order, restaurants, sentOrders, terminal } = store.getState();
  expect(restaurants.settings?.GMT).toBe(3);
  expect(restaurants.restaurantInfo.DeliveryTargets).toHaveLength(1);
  expect(terminal.terminalSchedule?.canOrderNow).toBe(true);
  expect(cabinet.profile.userId).toBeUndefined();
  // He can still follow his order, and pay it.
  expect([order.lastOrderInfo?.transaction_id, sentOrders.R1?.id]).toEqual(['his', 'his']);
});

describe('the guest leaves the screen of the finished order', () => {
  const place = {
    address: { addressList: [home], deliveryAddress: 'HOME' },
    restaurants: { terminals: [{ ID: 'T1' } as Terminal] },
  };
  const leave = async (clientState: ClientState, answer: unknown) => {
    const answers: FakeAnswers = { '/client/state': answer };
    const requests = fakeServer(answers);
    const store = storeWith({ ...place, clientState });
    await store.dispatch({ type: 'ON_ORDER_SUCCESS' });
    expect(store.getState().orderInfo.showOrderInfoLoader).toBe(false);
    return requests.map(({ pathname, searchParams }) => [pathname, searchParams.get('orderType')]);
  };
  const empty = { Cart: { Content: [] } };

  test('the next order goes where the last one went', async () => {
    const requests = await leave({ OrderType: 0 }, empty);
    expect(requests.slice(0, 2)).toEqual([
      ['/cart/orderType', '0'],
      ['/client/state', null],
    ]);
    await leave({ OrderType: 1, SelectedSelfserviceTerminalID: 'T1' }, empty);
    expect(mockWork.mock.calls).toEqual([
      ['address', 'HOME'],
      ['terminal', 'T1'],
    ]);
  });

  test('a cart that is in use already stays as it is', async () => {
    await leave({ OrderType: 0 }, { ...empty, OrderType: 1 });
    expect(mockWork).not.toHaveBeenCalled();
    // With the points that are to pay a part of it.
    const line = {
      ID: 'L',
      ProductID: 'P',
      Name: 'Soup',
      Count: 1,
      Price: { Amount: 300, WithDiscount: 300 },
    };
    const requests = await leave({ OrderType: 0 }, { Cart: { Content: [line] }, OrderType: 1 });
    expect(requests.map(([path]) => path)).not.toContain('/cart/partialpay/state');
  });

  test('the screen can be left although the cart could not be read', async () => {
    await leave({ OrderType: 0 }, new Failing(500));
    expect(mockWork).not.toHaveBeenCalled();
  });

  test('an order type that was never chosen is not sent', async () => {
    expect((await leave({}, empty))[0]?.[0]).toBe('/client/state');
  });
});

test('a product goes into the cart by its id only when there is nothing to choose', async () => {
  const products = {
    P1: product,
    P2: { ...product, ID: 'P2', HasOptions: true },
    combo: { ...product, ID: 'combo', IsCombine: true },
  };
  const store = storeWith({ data: { products } });
  for (const payload of ['P1', 'P2', 'combo', 'constructor']) {
    await store.dispatch({ type: 'ADD_PRODUCT_TO_CART_BY_ID', payload });
  }
  expect(mockWork.mock.calls).toEqual([['add', { productId: 'P1', productName: 'Борщ' }]]);
});

test.each([
  ['go with the account', '', false, 0, 0],
  ['go from this tab, but not from the device, with a guest who leaves in another one', '', true, 0, 1],
  ['stay when they come from the map on the device', 'KEY', false, 1, 1],
])('addresses %s', async (_, mapsApiKey, isElsewhere, left, kept) => {
  AppConfigService.getInstance().mapsApiKey = mapsApiKey;
  const cache = CacheService.getInstance();
  await cache.addAddress(new Address(home));
  await cache.cacheSelectedDeliveryAddress(new Address(home));
  const store = storeWith({ address: { addressList: [home], deliveryAddress: 'HOME' } });
  await store.dispatch({ type: 'LOGOUT_SUCCESS', isElsewhere });
  expect(store.getState().address.addressList).toHaveLength(left);
  await new Promise(setImmediate);
  expect(await cache.getAddresses()).toHaveLength(kept);
  expect(Boolean(await cache.getSelectedDeliveryAddress())).toBe(kept > 0);
  expect(store.getState().application.afterLogout).toBe(true);
});

test('a longer wait is told once, and again when the order and the time are others', async () => {
  await settings.setSettings({ AverageTimeDisplayWarning: true, AverageTimeDisplayWarningThreshold: 5 });
  const store = storeWith({});
  const message = (payload: ClientState) => {
    store.dispatch({ type: 'CHANGE_AVERAGE_DELAY_MESSAGE' });
    store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload });
    return store.getState().order.averageDelayMessage;
  };
  const late = { DelayTimeSec: 659, AverageTimeSec: 1800 };
  expect(message({ ...late })).toBe('');
  expect(message({ ...late, OrderType: 0, DelayTimeSec: 299 })).toBe('');
  expect(message({ ...late, OrderType: 0 })).toBe('Время доставки составит ≈ 40 минут');
  expect(message({ ...late, OrderType: 0 })).toBe('');
  expect(message({ ...late, OrderType: 1 })).toBe('');
  expect(message({ ...late, OrderType: 1, AverageTimeSec: 0 })).toBe(
    'Время приготовления составит ≈ 10 минут',
  );
});

test('a guest is asked to rate the application until the answer is yes or no', async () => {
  jest.spyOn(AppConfigService.getInstance(), 'getStoreLink').mockResolvedValue('https://store.example/app');
  const store = storeWith({});
  const ask = async (answer: number) => {
    jest.mocked(alert).mockClear();
    await store.dispatch({ type: 'SHOW_APP_RATING_REQUEST' });
    const [, , buttons] = jest.mocked(alert).mock.calls[0] ?? [];
    await buttons?.[answer]?.onPress?.();
    return buttons !== undefined;
  };
  const later = 1;
  const rate = 0;
  expect([await ask(later), await ask(rate), await ask(rate)]).toEqual([true, true, false]);
  expect(openLink).toHaveBeenCalledWith('https://store.example/app');
  expect((await CacheService.getInstance().getAppRateInfo())?.action).toBe(0);
});
