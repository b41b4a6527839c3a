import { CacheService } from '../../core/CacheService';
import { DeviceService } from '../../core/DeviceService';
import { globals } from '../../core/globals';
import { Injector } from '../../core/Injector';
import { NotificationService } from '../../core/push/NotificationService';
import { AnalyticsService } from '../../core/reporting/AnalyticsService';
import { Failing, type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import type { ServerResult } from '../../core/server/types';
import { alert } from '../../platform/alert';
import type { AlertButton } from '../../platform/alertButtons';
import type { RestaurantSettings } from '../../restaurants/types';
import { ViewSettingsService, ZelvosettingsService } from '../../restaurants/viewSettings';
import type { AppStore } from '../store';
import { storeWith } from '../storeWith';
import {
  getRestaurants,
  onRestaurantChanged,
  onRestaurantSelectedV2,
  restaurantSelected,
} from './restaurantLoad';

/** Gets the names of the other features' work, with the answers that the load hands over. */
const mockWork = jest.fn();
let mockIsAuth = false;
jest.mock('../../menu/favorites/thunks', () => ({ getFavoritesProducts: () => () => mockWork('favorites') }));
jest.mock('../../menu/thunks', () => ({
  onDataLoaded: (menu: ServerResult, groups: ServerResult) => () => !mockWork('menu', menu, groups),
}));
jest.mock('../../menu/stickers/thunks', () => ({
  getStickers: (response: ServerResult) => () => mockWork('stickers', response),
}));
jest.mock('../../menu/timedDiscounts/thunks', () => ({
  getDiscountAggregatorInfo: (response: ServerResult) => () => mockWork('discounts', response),
}));
jest.mock('../../cart/gifts/thunks', () => ({
  // Every reading of the cart asks for gifts too, without an answer.
  fetchGifts: (response?: ServerResult) => () => response && mockWork('gifts', response),
}));
jest.mock('../../cabinet/thunks', () => ({
  getProfile: (response: ServerResult) => async () => {
    mockWork('profile', response);
    return mockIsAuth;
  },
  forgetGuest: () => async () => mockWork('sign-out'),
}));
jest.mock('../../cabinet/points/thunks', () => ({
  getPresents: (response: ServerResult) => () => mockWork('presents', response),
}));
jest.mock('../../cabinet/birthday/thunks', () => ({
  getSelectedPresent: (response: ServerResult) => () => mockWork('birthday', response),
}));
jest.mock('../../addresses/thunks', () => ({
  fetchAddresses: (isAuth: boolean) => async () => mockWork(`addresses ${isAuth}`),
}));
jest.mock('../../checkout/thunks', () => ({ getLastOrderInfo: () => () => mockWork('last order') }));
jest.mock('../../restaurants/promotions/thunks', () => ({
  fetchActions:
    (response: ServerResult, { GMT }: RestaurantSettings = {}) =>
    () =>
      !mockWork(`promotions at ${GMT}`, response),
}));
jest.mock('../../home/reviews/thunks', () => ({
  getReviewSubjects: (response: ServerResult) => () => mockWork('reviews', response),
}));
jest.mock('../../home/notifications/thunks', () => ({
  getApiNotifications: () => async () => mockWork('notifications'),
}));

class Notifications extends NotificationService {}
class Analytics extends AnalyticsService {
  override setUserSessionId = jest.fn();
  override setUserRestaurant = jest.fn();
}

const centre = ['one.example', 'R1', 'Центр'] as const;
const river = ['two.example', 'R2', 'Река'] as const;

const infoOf = (id: string) => ({ ID: id, Title: `Город ${id}`, DeliveryTargets: [], Halls: [] });

const answers: FakeAnswers = {
  '/api/json/v2/profile': {},
  '/api/v2/json/restaurant/settings': { GMT: 3, AuthType: 0, AddressSelectOptions: {} },
  '/api/json/deliveryAndPay': { EnableDeliveryCourier: true },
  '/client/state': { OrderType: 0 },
  '/api/json/restaurant': { R1: infoOf('R1'), R2: infoOf('R2') },
  '/api/json/terminals': [{ ID: 'T1', Active: true, CanOrderSelfService: true }],
  '/api/json/lightnomenclature': {},
  '/api/json/productStickers': [],
  '/api/json/action': [],
  '/api/json/presents': [],
  '/api/json/RestaurantContacts': { Contacts: [{ ID: 'C1', Name: 'Зал' }] },
  '/api/json/vue-settings': {},
  '/api/json/unavailableTerminalsMessage': { allTerminalsDisabled: true, message: 'Закрыто' },
};

const together = [
  '/api/json/imagessizes',
  '/api/json/timediff',
  '/api/json/unavailableTerminalsMessage',
  '/api/json/terminals',
  '/api/json/lightnomenclature',
  '/api/json/productStickers',
  '/api/json/gifts-ranged',
  '/api/json/discountTime',
  '/api/json/RestaurantContacts',
  '/api/json/presents',
  '/api/json/birthday-selected-present',
  '/api/json/action',
  '/api/json/feedbackssubjects',
  '/api/json/vue-settings',
  '/api/json/menu/groups',
];

const refusing =
  (code: number, message = 'нет') =>
  () =>
    new Response(JSON.stringify({ error: { code, message } }));
const nonsense = () => new Response('<html>502</html>');

let analytics: Analytics;

beforeEach(() => {
  globals.api = { session: 'SESSION' };
  mockIsAuth = false;
  analytics = new Analytics();
  const injector = Injector.getInstance();
  injector.inject(AnalyticsService, analytics);
  injector.inject(NotificationService, new Notifications());
  injector.inject(ViewSettingsService, new ZelvosettingsService());
  injector.inject(DeviceService, new DeviceService(async () => undefined));
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

const start = (changed: FakeAnswers = {}, application = {}) => {
  const requests = fakeServer({ ...answers, ...changed });
  const store = storeWith({ application: { session: 'SESSION', ...application } });
  return { store, requests, asked: () => requests.map(({ pathname }) => pathname) };
};

const isLoaded = (store: AppStore) => {
  const { dataLoaded, initFail } = store.getState().application;
  return { dataLoaded, initFail };
};

const until = async (isTrue: () => boolean) => {
  while (!isTrue()) await new Promise((resolve) => setTimeout(resolve, 1));
};

const pressButton = (text: string) => {
  const buttons = jest.mocked(alert).mock.lastCall?.[2] as AlertButton[];
  buttons.find((button) => button.text === text)?.onPress?.();
};

describe('the restaurants to choose from', () => {
  const records = {
    R1: { ID: 'R1', Name: 'Центр', Active: true },
    R2: { ID: 'R2', Name: 'Река', Active: false },
    R3: { ID: 'R3', Name: 'Гора' },
    R4: { ID: 'R4', Name: 'Лес', Active: 1 },
  };

  test('are those that are active or say nothing of it', async () => {
    const { store } = start({ '/api/json/restaurants': records });
    const restaurants = await store.dispatch(getRestaurants());
    expect(Object.keys(restaurants ?? {})).toEqual(['R1', 'R3']);
    expect(store.getState().restaurants.restaurants).toBe(restaurants);
  });

  test.each([
    ['refused', refusing(1)],
    ['failing', new Failing(500)],
    ['nonsense', nonsense],
    ['a text', 'R1'],
  ])('%s are none, and the last list stays', async (_, answer) => {
    const { store } = start({ '/api/json/restaurants': answer });
    const before = store.getState().restaurants;
    expect(await store.dispatch(getRestaurants())).toBeUndefined();
    expect(store.getState().restaurants).toBe(before);
  });
});

describe("a restaurant's load", () => {
  test.each([
    [
      'with a session of its own for who comes before his sign-out is answered',
      'U1',
      'sign-out',
      'NEXT',
      false,
    ],
    ['with the one in which the next guest has signed in since', 'U2', 'favorites', 'SESSION', 'U1'],
  ])('begins %s', async (_, signedIn, first, session, leaving) => {
    const cache = CacheService.getInstance();
    await Promise.all([cache.cacheIsLeaving('U1'), cache.cacheIsSignedIn(signedIn)]);
    const { store, requests } = start({ '/api/json/newssid': 'NEXT' });
    await store.dispatch(onRestaurantSelectedV2(...river, 'SESSION'));
    expect(mockWork.mock.calls[0]).toEqual([first]);
    const sessions = requests.map(({ searchParams }) => searchParams.get('session'));
    expect(new Set(sessions.filter(Boolean))).toEqual(new Set([session]));
    expect(store.getState().application.session).toBe(session);
    expect(analytics.setUserSessionId).toHaveBeenCalledWith(session);
    expect(await cache.getIsLeaving()).toBe(leaving);
    await Promise.all([cache.cacheIsLeaving(false), cache.cacheIsSignedIn(false)]);
  });

  test('empties the order form that a guest has left there who has signed out at another restaurant', async () => {
    const cache = CacheService.getInstance();
    await cache.cacheLeftForms(['R1', 'R2']);
    const { store, requests } = start({
      '/client/state': { OrderType: 0, StateOrderData: { Name: 'Анна', Comment: 'Домофон 1204' } },
    });
    await store.dispatch(onRestaurantSelectedV2(...river));
    await until(() => requests.some(({ pathname }) => pathname === '/cart/setOrderData'));
    const sent = requests.find(({ pathname }) => pathname === '/cart/setOrderData')?.searchParams;
    expect([sent?.get('restaurant'), sent?.get('name'), sent?.get('comment')]).toEqual(['R2', '', '']);
    while (`${await cache.getLeftForms()}` !== 'R1') await new Promise((resolve) => setTimeout(resolve, 1));
    await cache.cacheLeftForms([]);
  });

  test('asks in order, then for fifteen things together, and stores what it was told', async () => {
    const { store, asked, requests } = start();
    await store.dispatch(onRestaurantSelectedV2(...centre, 'SESSION'));

    await until(() => asked().includes('/api/json/deviceInfo'));
    const order = [
      '/api/json/v2/profile',
      '/api/v2/json/restaurant/settings',
      '/api/json/deliveryAndPay',
      '/client/state',
      '/api/json/restaurant',
      ...together,
      '/client/state',
      '/api/json/deviceInfo',
    ];
    expect(asked().filter((path) => order.includes(path))).toEqual(order);
    expect(asked()).toContain('/api/json/setStateSource');
    expect(new Set(requests.map(({ host }) => host))).toEqual(new Set(['one.example']));
    expect(isLoaded(store)).toEqual({ dataLoaded: true, initFail: false });
    expect(store.getState().restaurants).toMatchObject({
      selected: { id: 'R1', domain: 'one.example' },
      settings: { GMT: 3 },
      restaurantInfo: { Title: 'Город R1' },
      deliveryAndPay: { EnableDeliveryCourier: true },
      terminals: [{ ID: 'T1' }],
      isSelfserviceEnabled: true,
      contacts: { 0: { Name: 'Зал' } },
      globalMessage: { isAllTerminalsDisabled: true, message: 'Закрыто' },
    });
    expect(analytics.setUserSessionId).toHaveBeenCalledWith('SESSION');
  });

  test('hands every answer to the feature that it is for, in order', async () => {
    mockIsAuth = true;
    const told = [...together, '/api/json/v2/profile'].map((path) => [path, path.split('/').at(-1)]);
    const { store } = start(Object.fromEntries(told));
    await store.dispatch(onRestaurantSelectedV2(...centre));
    const work = mockWork.mock.calls.map(([name, ...responses]: [string, ...ServerResult[]]) =>
      [name, ...responses.map(({ data }) => data.answer)].join(': '),
    );
    expect(work).toEqual([
      'favorites',
      'menu: lightnomenclature: groups',
      'profile: profile',
      'addresses true',
      'last order',
      'stickers: productStickers',
      'gifts: gifts-ranged',
      'discounts: discountTime',
      'presents: presents',
      'birthday: birthday-selected-present',
      'promotions at 3: action',
      'reviews: feedbackssubjects',
      'notifications',
    ]);
    expect(store.getState().application.authenticated).toBe(true);
  });

  test('from the list of restaurants keeps the session, and does not make the caller wait', async () => {
    const { store } = start();
    await store.dispatch(restaurantSelected(...centre));
    expect(store.getState().application.dataLoaded).toBe(false);
    await until(() => analytics.setUserRestaurant.mock.calls.length > 0);
    expect(store.getState().application.session).toBe('SESSION');
    expect(analytics.setUserSessionId).not.toHaveBeenCalled();
  });

  test('shows nothing of what was asked together before all of it is there', async () => {
    let answerGroups = () => {};
    const groups = new Promise<Response>((resolve) => {
      answerGroups = () => resolve(new Response('{}'));
    });
    const { store, asked } = start({ '/api/json/menu/groups': () => groups });
    const load = store.dispatch(onRestaurantSelectedV2(...centre));
    await until(() => asked().includes('/api/json/menu/groups'));
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect(store.getState().restaurants).toMatchObject({ contacts: null, globalMessage: null });
    answerGroups();
    await load;
    expect(store.getState().restaurants.terminals).toHaveLength(1);
  });

  test('gives a new guest an order type from the terms, at the second try if need be', async () => {
    let orderType: string | null = null;
    let isFirst = true;
    const { store } = start({
      '/api/json/deliveryAndPay': { EnableDeliveryCourier: false, EnableSelfService: true },
      '/cart/orderType': (url: URL) => {
        if (isFirst) {
          isFirst = false;
          return refusing(7)();
        }
        orderType = url.searchParams.get('orderType');
        return new Response('{"error":{"code":0}}');
      },
      '/client/state': () =>
        new Response(
          JSON.stringify({ error: { code: 0 }, answer: orderType ? { OrderType: Number(orderType) } : {} }),
        ),
    });
    await store.dispatch(onRestaurantSelectedV2(...centre));
    expect(store.getState().clientState.OrderType).toBe(1);
  });

  test('begins with the currency and the switches of no other restaurant', async () => {
    const path = '/api/json/vue-settings';
    const { store } = start({ [path]: { Currency: 'tenge', PromocodeHidden: true } });
    await store.dispatch(onRestaurantSelectedV2(...centre));
    expect(globals.currency.main.sign).toBe('₸');
    fakeServer({ ...answers, [path]: refusing(1) });
    await store.dispatch(onRestaurantSelectedV2(...river));
    expect(globals.currency.main.sign).toBe('₽');
    expect(Injector.get(ViewSettingsService).promocodeHidden).toBeUndefined();
  });

  const vital = ['/api/json/v2/profile', '/api/v2/json/restaurant/settings', '/api/json/deliveryAndPay'];
  const dispensable = [
    '/api/json/setStateSource',
    '/client/state',
    '/api/json/restaurant',
    '/api/json/imagessizes',
  ];
  const rest = together.filter((path) => !dispensable.includes(path));

  test.each([...vital, ...rest])('ends when the server fails twice at %s', async (path) => {
    const { store, asked } = start({ [path]: new Failing(500) });
    await store.dispatch(onRestaurantSelectedV2(...centre));
    expect(isLoaded(store)).toEqual({ dataLoaded: false, initFail: true });
    const reached = together.includes(path) ? together : [path];
    const paths = asked().filter((one) => one !== '/api/json/setStateSource');
    expect([...new Set(paths)].at(-1)).toBe(reached.at(-1));
    expect(paths.filter((one) => one === path)).toHaveLength(2);
    expect(alert).not.toHaveBeenCalled();
  });

  test('asks again for what it could not read', async () => {
    const sent = (answer: unknown) => Response.json({ error: { code: 0 }, answer });
    const once = (answer: unknown, first = refusing(1)) => {
      let asked = 0;
      return () => (asked++ ? sent(answer) : first());
    };
    const { store } = start({
      '/api/json/restaurant': once(answers['/api/json/restaurant']),
      '/api/json/terminals': once(answers['/api/json/terminals']),
      '/api/json/vue-settings': once({ Currency: 'tenge' }),
      '/api/v2/json/restaurant/settings': once(answers['/api/v2/json/restaurant/settings'], () => sent([])),
      '/api/json/deliveryAndPay': once(answers['/api/json/deliveryAndPay']),
    });
    await store.dispatch(onRestaurantSelectedV2(...centre));
    await until(() => store.getState().restaurants.restaurantInfo.ID !== undefined);
    expect(store.getState().restaurants).toMatchObject({
      restaurantInfo: { ID: 'R1' },
      settings: { GMT: 3 },
      deliveryAndPay: { EnableDeliveryCourier: true },
      terminals: [{ ID: 'T1' }],
    });
    expect(globals.currency.main.sign).toBe('₸');
    // Once as it began with the settings of no restaurant.
    expect(store.getState().application.settingsChanges).toBe(2);
    // Before the districts were there, none of them could be ordered to.
    expect(mockWork.mock.calls.filter(([work]) => work === 'addresses false')).toHaveLength(2);
  });

  test('goes on the second time without what nobody needs for an order', async () => {
    const needed = ['/api/json/terminals', '/api/json/lightnomenclature'];
    const failing = (...paths: string[]) => Object.fromEntries(paths.map((path) => [path, new Failing(500)]));
    const { store } = start(failing(...rest.filter((path) => !needed.includes(path))));
    await store.dispatch(onRestaurantSelectedV2(...centre));
    expect(isLoaded(store)).toEqual({ dataLoaded: false, initFail: true });
    await store.dispatch(onRestaurantSelectedV2(...centre));
    expect(isLoaded(store)).toEqual({ dataLoaded: true, initFail: false });

    for (const path of needed) {
      fakeServer({ ...answers, ...failing(path) });
      await store.dispatch(onRestaurantSelectedV2(...river));
      await store.dispatch(onRestaurantSelectedV2(...river));
      expect(store.getState().application.initFail).toBe(true);
    }
  });

  test('comes through a slow line that loses each request three times', async () => {
    jest.useFakeTimers();
    const losses = new Map<string, number>();
    const line = (path: string) => async () => {
      const lost = losses.get(path) ?? 0;
      losses.set(path, lost + 1);
      if (lost < 3) throw new Error('Connection reset');
      await new Promise((resolve) => setTimeout(resolve, together.indexOf(path) * 10_000));
      return Response.json({ error: { code: 0 }, answer: answers[path] ?? {} });
    };
    const { store } = start(Object.fromEntries([...vital, ...together].map((path) => [path, line(path)])));
    const hasFailed = jest.fn(() => isLoaded(store).initFail);
    store.subscribe(hasFailed);
    const load = store.dispatch(onRestaurantSelectedV2(...centre));
    await jest.advanceTimersByTimeAsync(200_000);
    await load;
    expect(isLoaded(store).dataLoaded).toBe(true);
    expect(hasFailed).not.toHaveReturnedWith(true);
    jest.useRealTimers();
  });

  test('that stands still is told, and what comes after that still counts', async () => {
    jest.useFakeTimers();
    const slow = (path: string) => async () => {
      await new Promise((resolve) => setTimeout(resolve, 20_000));
      return new Response(JSON.stringify({ error: { code: 0 }, answer: answers[path] }));
    };
    const paths = [...vital, '/client/state', '/api/json/restaurant', ...together];
    const { store } = start({
      ...Object.fromEntries(paths.map((path) => [path, slow(path)])),
      '/api/json/setStateSource': () => new Promise(() => {}),
    });
    const load = store.dispatch(onRestaurantSelectedV2(...centre));
    await jest.advanceTimersByTimeAsync(15_000);
    expect(isLoaded(store)).toEqual({ dataLoaded: false, initFail: true });
    await jest.advanceTimersByTimeAsync(paths.length * 20_000);
    await load;
    expect(isLoaded(store)).toEqual({ dataLoaded: true, initFail: false });
    jest.useRealTimers();
  });

  test.each(dispensable)('goes on when the server fails at %s', async (path) => {
    const { store } = start({ [path]: new Failing(500) });
    await store.dispatch(onRestaurantSelectedV2(...centre));
    expect(isLoaded(store)).toEqual({ dataLoaded: true, initFail: false });
  });

  test('goes on when the server refuses or talks nonsense anywhere but about the guest', async () => {
    jest.spyOn(console, 'error').mockImplementation();
    const paths = [...vital.slice(1), ...dispensable, ...rest];
    for (const reply of [refusing(1), nonsense, () => new Response('null')]) {
      const { store } = start(Object.fromEntries(paths.map((path) => [path, reply])));
      await store.dispatch(onRestaurantSelectedV2(...centre));
      expect(isLoaded(store)).toEqual({ dataLoaded: true, initFail: false });
      expect(store.getState().restaurants).toMatchObject({ restaurantInfo: {}, contacts: null });
      expect(store.getState().restaurants.settings).toBeUndefined();
    }
  });

  test.each([
    ['a guest whose sign-in failed goes on', refusing(8192), true],
    ['nonsense about the guest ends it', nonsense, false],
  ])('%s', async (_, profile, dataLoaded) => {
    const { store } = start({ '/api/json/v2/profile': profile });
    await store.dispatch(onRestaurantSelectedV2(...centre));
    expect(isLoaded(store)).toEqual({ dataLoaded, initFail: !dataLoaded });
  });
});

test.each([
  ['is refused', refusing(5, 'Касса закрыта'), 'Касса закрыта'],
  ['is none', 'soon', 'Произошла ошибка при авторизации. Сервер не ответил на запрос'],
])('a guest who was signed in is told that his profile %s, and may go on', async (_, answer, text) => {
  await CacheService.getInstance().cacheIsSignedIn(true);
  const { store } = start({ '/api/json/v2/profile': answer });
  await store.dispatch(onRestaurantSelectedV2(...centre));
  const error = () => store.getState().restaurants.bonusSystemAnsweringError;
  expect(error()?.body).toBe(text);
  expect(isLoaded(store)).toEqual({ dataLoaded: false, initFail: false });
  error()?.onRepeat();
  await until(() => error() !== null);
  error()?.onFastBuy();
  await until(() => store.getState().application.dataLoaded);
  expect(store.getState().application.authenticated).toBe(false);
});

describe('a silent loyalty system', () => {
  const silent = { '/api/json/v2/profile': refusing(8, 'Бонусы молчат') };

  test('stops the load before the settings', async () => {
    const { store, asked } = start(silent);
    await store.dispatch(onRestaurantSelectedV2(...centre));
    expect(asked()).toEqual(['/api/json/v2/profile']);
    expect(store.getState().restaurants.bonusSystemAnsweringError?.body).toBe('Бонусы молчат');
    expect(isLoaded(store)).toEqual({ dataLoaded: false, initFail: false });
    expect(alert).not.toHaveBeenCalled();
  });

  test.each([
    ['onRepeat', []],
    ['onFastBuy', ['/ajax/loguot']],
  ] as const)('%s runs the whole load again', async (way, first) => {
    const changed: FakeAnswers = { ...answers, ...silent, '/ajax/loguot': new Failing(500) };
    const requests = fakeServer(changed);
    const store = storeWith({});
    await store.dispatch(onRestaurantSelectedV2(...centre));
    changed['/api/json/v2/profile'] = {};
    requests.length = 0;

    store.getState().restaurants.bonusSystemAnsweringError?.[way]();
    expect(store.getState().restaurants.bonusSystemAnsweringError).toBeNull();
    await until(() => store.getState().application.dataLoaded);
    expect(requests.map(({ pathname }) => pathname).slice(0, first.length + 1)).toEqual([
      ...first,
      '/api/json/v2/profile',
    ]);
    if (first.length > 0) expect(requests[0]?.searchParams.get('thirdPartyError')).toBe('true');
  });
});

describe('a change of restaurant', () => {
  const inUse = { showHomeScreen: true, dataLoaded: true };

  test('covers the application until the other restaurant is there', async () => {
    const { store } = start({}, inUse);
    const changed = store.dispatch(onRestaurantChanged(...river));
    expect(store.getState().application.showBlockScreenLoader).toBe(true);
    await changed;
    await until(() => !store.getState().application.showBlockScreenLoader);
    expect(store.getState().restaurants.restaurantInfo.ID).toBe('R2');
  });

  test.each([
    [
      'a server that is down',
      '/api/json/terminals',
      new Failing(500),
      'Не удалось получить ответ от сервера (500)',
    ],
    ['a silent loyalty system', '/api/json/v2/profile', refusing(8, 'Бонусы молчат'), 'Бонусы молчат'],
  ])('is offered again after %s', async (_, path, failure, text) => {
    const changed: FakeAnswers = { ...answers, [path]: failure };
    fakeServer(changed);
    const store = storeWith({ application: inUse });
    store.dispatch(onRestaurantChanged(...river));
    await until(() => jest.mocked(alert).mock.calls.length > 0);
    expect(alert).toHaveBeenCalledWith('Ошибка', text, expect.anything());
    expect(store.getState().application.showBlockScreenLoader).toBe(false);

    changed[path] = answers[path];
    pressButton('Еще раз');
    expect(store.getState().application.showBlockScreenLoader).toBe(true);
    await until(() => !store.getState().application.showBlockScreenLoader);
    expect(isLoaded(store)).toEqual({ dataLoaded: true, initFail: false });
  });

  const steps = [
    '/api/json/v2/profile',
    '/api/v2/json/restaurant/settings',
    '/api/json/deliveryAndPay',
    '/client/state',
    '/api/json/restaurant',
    '/api/json/terminals',
  ];

  test.each(steps)('leaves nothing of a load that still waits for %s', async (path) => {
    let release = () => {};
    const held = new Promise<void>((resolve) => {
      release = resolve;
    });
    const own: FakeAnswers = {
      '/api/json/v2/profile': () => ({}),
      '/api/v2/json/restaurant/settings': (host: string) => ({ YandexMapKey: host }),
      '/api/json/deliveryAndPay': (host: string) => ({ DeliveryAreas: [{ Name: host }] }),
      '/client/state': (host: string) => ({ OrderType: 0, Hash: host }),
      '/api/json/restaurant': () => answers['/api/json/restaurant'],
      '/api/json/terminals': (host: string) => [{ ID: host }],
    };
    const slow = Object.fromEntries(
      steps.map((step) => [
        step,
        async ({ host, pathname }: URL) => {
          if (host === 'one.example' && pathname === path) await held;
          const answer = (own[step] as (host: string) => unknown)(host);
          return new Response(JSON.stringify({ error: { code: 0 }, answer }));
        },
      ]),
    );
    const { store, requests } = start(slow);
    const first = store.dispatch(onRestaurantSelectedV2(...centre));
    await until(() => requests.some(({ pathname }) => pathname === path));
    await store.dispatch(onRestaurantSelectedV2(...river));
    await until(() => requests.some(({ pathname }) => pathname === '/api/json/deviceInfo'));
    const { restaurants, clientState, application } = store.getState();
    requests.length = 0;
    release();
    await first;
    await new Promise((resolve) => setTimeout(resolve, 10));

    expect(store.getState()).toMatchObject({ restaurants, clientState, application });
    expect(restaurants).toMatchObject({
      selected: { id: 'R2' },
      restaurantInfo: { ID: 'R2' },
      settings: { YandexMapKey: 'two.example' },
      terminals: [{ ID: 'two.example' }],
    });
    expect(clientState.Hash).toBe('two.example');
    expect(requests).toEqual([]);
  });
});

test('debug mode that was switched on before holds for the next run', async () => {
  await CacheService.getInstance().cacheIsDebugMode(true);
  const { store } = start();
  await store.dispatch(onRestaurantSelectedV2(...centre));
  expect(store.getState().application.isDebugMode).toBe(true);
  await CacheService.getInstance().cacheIsDebugMode(false);
});
