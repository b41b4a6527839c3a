import AsyncStorage from '@react-native-async-storage/async-storage';
import { restart } from '../platform/restart';
import { CacheService } from './CacheService';
import { createGuid } from './guid';
import { ConfigurationProvider } from './server/ConfigurationProvider';

jest.mock('../platform/restart', () => ({ restart: jest.fn(async () => undefined) }));

const DAY = 86_400_000;
const profile = { protocol: 'https', domain: 'other.example', ssid: 'KEY2', applicationId: 'APP2' };

const cache = new CacheService();

beforeEach(async () => {
  jest.useFakeTimers({ now: 1_000_000 });
  jest.spyOn(console, 'error').mockImplementation();
  await AsyncStorage.clear();
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('a first start finds nothing, and says so in the way that callers can use', async () => {
  expect(await cache.loadRestaurant()).toBeNull();
  expect(await cache.getSession()).toBeUndefined();
  expect(await cache.getIsDebugMode()).toBe(false);
  expect(await cache.getFavoriteProducts()).toEqual([]);
  expect(await cache.getViewedNotificationDate()).toBe(0);
});

test('what one object writes any other reads, and debug mode lapses after a day', async () => {
  await cache.cacheSession('SESSION');
  await cache.cacheIsDebugMode(true);
  await cache.cacheDebugServerConfig(profile);
  jest.setSystemTime(Date.now() + DAY - 1);
  const other = new CacheService();
  expect(await other.getIsDebugMode()).toBe(true);
  expect(await other.getDebugServerConfig()).toEqual(profile);

  jest.setSystemTime(Date.now() + 1);
  expect(await other.getIsDebugMode()).toBe(false);
  expect(await other.getDebugServerConfig()).toBeUndefined();
  expect(await other.getSession()).toBe('SESSION');
});

test('records of a group come and go one by one, the newest first, and a broken one costs no other', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  for (const id of ['a', 'c', 'b', 'b']) {
    jest.setSystemTime(Date.now() + 1);
    await cache.addProductToFavorits(id);
  }
  await AsyncStorage.setItem('cache:favorites:d', '{');
  expect(await cache.getFavoriteProducts()).toEqual(['b', 'c', 'a']);

  await cache.removeProductFromFavorites('c');
  expect(await cache.getFavoriteProducts()).toEqual(['b', 'a']);
  await cache.resetFavorites();
  expect(await cache.getFavoriteProducts()).toEqual([]);
});

test('nothing is written for empty data', async () => {
  expect(await cache.addProductToFavorits('')).toBeUndefined();
  expect(AsyncStorage.setItem).not.toHaveBeenCalledWith('cache:favorites:', expect.anything());
});

test('what a full or closed storage refuses is there until the end of the run', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await cache.cacheSession('OLD');
  await cache.addProductToFavorits('a');
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('full'));
  expect(await cache.cacheSession('NEW')).toBe(true);
  expect(await new CacheService().getSession()).toBe('NEW');
  await cache.clearSession();
  expect(await cache.getSession()).toBeUndefined();

  const open = { ...AsyncStorage };
  const closed = async () => {
    throw new Error('closed');
  };
  Object.assign(AsyncStorage, { getItem: closed, setItem: closed, removeItem: closed, getAllKeys: closed });
  jest.setSystemTime(Date.now() + 1);
  await cache.addProductToFavorits('b');
  expect(await cache.getFavoriteProducts()).toEqual(['b']);
  expect(await cache.resetFavorites()).toBe(true);
  expect(await cache.getFavoriteProducts()).toBeUndefined();
  Object.assign(AsyncStorage, open);
});

test('streets of earlier versions come newest first', async () => {
  for (const created of [1000, 3000, 2000]) {
    await AsyncStorage.setItem(`cache:mapStreets:${created}`, JSON.stringify({ data: { created } }));
  }
  expect(await cache.getCachedMapsStreets()).toEqual([
    { created: 3000 },
    { created: 2000 },
    { created: 1000 },
  ]);
});

test('identifiers have the usual form', () => {
  for (let i = 0; i < 100; i++) {
    expect(createGuid()).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);
  }
});

describe('the server profile of support staff', () => {
  const provider = ConfigurationProvider.getInstance();

  test('restarts the application once it is written, and holds from then on in debug mode only', async () => {
    const build = provider.serverConfig;
    const done = provider.changeClient(profile);
    await jest.advanceTimersByTimeAsync(299);
    expect(restart).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    await done;
    expect(restart).toHaveBeenCalledTimes(1);

    await provider.setConfig(false);
    expect(provider.serverConfig).toBe(build);
    await provider.setConfig(true);
    expect(provider.serverConfig).toEqual(profile);
    expect(provider.isDebugWithCustomConfig()).toBe(true);

    provider.serverConfig = { ...build };
    expect(provider.isDebugWithCustomConfig()).toBe(false);
  });

  test('is gone after a reset, together with debug mode', async () => {
    await cache.cacheIsDebugMode(true);
    await cache.cacheDebugServerConfig(profile);
    const done = provider.forceDisableDebug();
    await jest.advanceTimersByTimeAsync(500);
    await done;
    expect(await cache.getIsDebugMode()).toBe(false);
    expect(await cache.getDebugServerConfig()).toBeUndefined();
  });
});
