import AsyncStorage from '@react-native-async-storage/async-storage';
import { logout } from '../../cabinet/thunks';
import { AppConfigService } from '../../core/AppConfigService';
import { CacheService } from '../../core/CacheService';
import { globals } from '../../core/globals';
import { Injector } from '../../core/Injector';
import { NotificationService } from '../../core/push/NotificationService';
import { AnalyticsService } from '../../core/reporting/AnalyticsService';
import { Failing, type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import { alert } from '../../platform/alert';
import type { AlertButton } from '../../platform/alertButtons';
import type { RestaurantsById } from '../../restaurants/types';
import { dropSession } from '../../store/application/thunks';
import { configurationStore } from '../store';
import { initialize } from './start';

jest.mock('../../platform/restart', () => ({ restart: async () => undefined }));

let mockRestaurants: RestaurantsById | undefined;
const mockSelected = jest.fn();
jest.mock('./restaurantLoad', () => ({
  getRestaurants: () => async () => mockRestaurants,
  restaurantSelected:
    (...choice: unknown[]) =>
    async () =>
      mockSelected(...choice),
}));

class QuietNotifications extends NotificationService {
  override requestNotificationPermissions = jest.fn(async () => undefined);
}
class Analytics extends AnalyticsService {
  override getApplicationId = jest.fn(async (): Promise<string | undefined> => 'INSTANCE');
}

const centre = { ID: 'R1', Name: 'Центр', Domain: 'one.example' };
const river = { ID: 'R2', Name: 'Река', Domain: 'two.example' };

const answers: FakeAnswers = {
  '/api/json/appconfig': { config: {} },
  '/api/json/newssid': 'SESSION',
  '/api/json/enum': { PointsCommon: 2 },
};

let notifications: QuietNotifications;
let analytics: Analytics;

beforeEach(async () => {
  await AsyncStorage.clear();
  globals.api = {};
  mockRestaurants = { R1: centre, R2: river };
  notifications = new QuietNotifications();
  analytics = new Analytics();
  Injector.getInstance().inject(NotificationService, notifications);
  Injector.getInstance().inject(AnalyticsService, analytics);
  AppConfigService.instance = undefined;
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

async function start(changed: FakeAnswers = {}) {
  const requests = fakeServer({ ...answers, ...changed });
  const store = configurationStore();
  await store.dispatch(initialize());
  return { store, asked: () => requests.map(({ pathname }) => pathname), requests };
}

test('a first start asks for a session and what the server counts in, then for the restaurant', async () => {
  const { store, asked, requests } = await start();
  expect(asked()).toEqual(['/api/json/appconfig', '/api/json/newssid', '/api/json/enum', '/api/json/enum']);
  expect(requests.map((url) => url.searchParams.get('name')).slice(2)).toEqual(['PointsType', 'PaymentType']);
  expect(requests.map((url) => url.searchParams.get('session'))).toEqual([null, null, 'SESSION', 'SESSION']);
  expect(requests[0]?.searchParams.get('firebaseInstanceId')).toBe('INSTANCE');
  expect(store.getState().restaurants).toMatchObject({
    showRestaurantList: true,
    restaurants: mockRestaurants,
  });
  expect(mockSelected).not.toHaveBeenCalled();
});

test.each([
  ['the one of the last run', { R1: centre, R2: river }, river],
  ['the only one, whatever the last run had', { R1: centre }, centre],
  ['none when the last one has closed', { R1: centre, R3: { ...centre, ID: 'R3' } }, undefined],
])('the restaurant of a later start is %s', async (_, restaurants, expected) => {
  mockRestaurants = restaurants;
  await CacheService.getInstance().cacheSession('KNOWN');
  await CacheService.getInstance().cacheRestaurant('Река', 'R2');
  const { asked } = await start();
  expect(asked()).not.toContain('/api/json/newssid');
  expect(mockSelected.mock.calls).toEqual(
    expected ? [[expected.Domain, expected.ID, expected.Name, 'KNOWN']] : [],
  );
});

test.each([
  ['signs out on a line that has gone', logout],
  ['resets his data', dropSession],
])('after a guest who %s the next one begins anew, and once', async (_, leave) => {
  const cache = CacheService.getInstance();
  await cache.cacheSession('HIS');
  await cache.cacheIsSignedIn('U1');
  await cache.cacheSentOrder('R1', { sentAt: 1 });
  fakeServer({ '/ajax/loguot': new Failing(503), '/api/json/v2/profile': new Failing(503) });
  await configurationStore().dispatch(leave());
  await start();
  expect(globals.api.session).toBe('SESSION');
  expect([await cache.getIsSignedIn(), await cache.getSentOrders('R1')]).toEqual([false, []]);
  expect((await start()).asked()).not.toContain('/api/json/newssid');
});

test('a blocked version asks for nothing more', async () => {
  const { store, asked } = await start({
    '/api/json/appconfig': { config: { blockOldApp: { title: 'Стоп' } } },
  });
  expect(store.getState().application.blockApplication).toBe(true);
  expect(asked()).toEqual(['/api/json/appconfig']);
});

test('an offered update stops the start; declining it goes on without the checks', async () => {
  const { asked } = await start({ '/api/json/appconfig': { config: {}, versionActual: 60300 } });
  expect(asked()).toEqual(['/api/json/appconfig']);

  const buttons: AlertButton[] = jest.mocked(alert).mock.calls[0]?.[2] as AlertButton[];
  mockRestaurants = { R1: centre };
  await buttons.find(({ style }) => style === 'cancel')?.onPress?.();
  expect(mockSelected).toHaveBeenCalledWith('one.example', 'R1', 'Центр', 'SESSION');
  expect(asked().filter((path) => path === '/api/json/appconfig')).toHaveLength(1);
  expect(notifications.requestNotificationPermissions).toHaveBeenCalledTimes(1);
});

test.each([
  ['no list', undefined],
  ['an empty list', {}],
])('%s of restaurants fails the start, and a new one may follow', async (_, restaurants) => {
  mockRestaurants = restaurants;
  const { store } = await start();
  expect(store.getState().application.initFail).toBe(true);

  mockRestaurants = { R1: centre };
  globals.api = { ...globals.api, domain: 'down.example', restaurant: 'R9' };
  await store.dispatch(initialize());
  expect(store.getState().application.initFail).toBe(false);
  expect(globals.api).toEqual({ session: 'SESSION' });
  expect(mockSelected).toHaveBeenCalledTimes(1);
});

test.each([
  ['the line is back', { R1: centre }, 1],
  ['the server stays down', undefined, 0],
])('a start that has failed begins anew by itself, once: %s', async (_, restaurants, expected) => {
  jest.useFakeTimers();
  mockRestaurants = undefined;
  const requests = fakeServer(answers);
  const store = configurationStore();
  store.dispatch(initialize());
  await jest.advanceTimersByTimeAsync(1000);
  expect(store.getState().application.initFail).toBe(true);
  mockRestaurants = restaurants;
  await jest.advanceTimersByTimeAsync(60_000);
  expect(mockSelected).toHaveBeenCalledTimes(expected);
  expect(requests.filter(({ pathname }) => pathname === '/api/json/appconfig')).toHaveLength(2);
  jest.useRealTimers();
});

test('neither reporting nor the counting units are worth stopping for', async () => {
  mockRestaurants = { R1: centre };
  analytics.getApplicationId.mockRejectedValue(new Error('no service'));
  const { store } = await start({ '/api/json/enum': new Failing(500) });
  expect(mockSelected).toHaveBeenCalledWith('one.example', 'R1', 'Центр', 'SESSION');
  expect(store.getState().application.initFail).toBe(false);
  expect(globals.pointsTypes).toEqual({ PointsCommon: 2 });
  expect(globals.paymentTypes).toEqual({});
});

test('without a session, which holds the cart, there is no restaurant; one refusal does no harm', async () => {
  mockRestaurants = { R1: centre };
  const { store } = await start({ '/api/json/newssid': new Failing(500) });
  expect(mockSelected).not.toHaveBeenCalled();
  expect(store.getState().application.initFail).toBe(true);

  let asked = 0;
  const session = () => new Response(JSON.stringify({ error: { code: 0 }, answer: asked++ ? 'LATER' : '' }));
  fakeServer({ ...answers, '/api/json/newssid': session });
  await store.dispatch(initialize());
  expect(mockSelected).toHaveBeenCalledWith('one.example', 'R1', 'Центр', 'LATER');
});

test('a configuration that never comes fails the start once, and the next one goes on without it', async () => {
  jest.useFakeTimers();
  mockRestaurants = { R1: centre };
  fakeServer({ ...answers, '/api/json/appconfig': () => new Promise(() => undefined) });
  const store = configurationStore();
  store.dispatch(initialize());
  await jest.advanceTimersByTimeAsync(15_000);
  expect(store.getState().application.initFail).toBe(true);
  store.dispatch(initialize());
  await jest.advanceTimersByTimeAsync(5000);
  expect(mockSelected).toHaveBeenCalledTimes(1);
  expect(store.getState().application.initFail).toBe(false);

  // Nor does a guest who doesn't press wait for ever.
  configurationStore().dispatch(initialize());
  await jest.advanceTimersByTimeAsync(30_000);
  expect(mockSelected).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

test('the name that reporting gives may come late, and holds from then on', async () => {
  jest.useFakeTimers();
  analytics.getApplicationId.mockImplementation(
    () => new Promise((resolve) => setTimeout(() => resolve('LATE'), 3000)),
  );
  const started = start();
  await jest.advanceTimersByTimeAsync(2100);
  expect((await started).asked()).toContain('/api/json/enum');
  await jest.advanceTimersByTimeAsync(1000);
  expect(globals.firebase.instanceId).toBe('LATE');
  jest.useRealTimers();
});
