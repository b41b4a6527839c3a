import { storeWith } from '../../app/storeWith';
import { CacheService } from '../../core/CacheService';
import { ConfigurationProvider } from '../../core/server/ConfigurationProvider';
import { Failing, fakeServer } from '../../core/server/fakeServer';
import { restart } from '../../platform/restart';
import { dropSession, getSession, setDebugMode } from './thunks';

jest.mock('../../platform/restart', () => ({ restart: jest.fn(async () => undefined) }));

const cache = CacheService.getInstance();
const profile = { protocol: 'https', domain: 'other.example', ssid: 'KEY', applicationId: 'APP' };

afterEach(() => jest.restoreAllMocks());

test('a reset signs the guest out also without a network', async () => {
  fakeServer({ '/api/json/newssid': new Failing(503) });
  await cache.cacheSession('SESSION');
  await storeWith({}).dispatch(dropSession());
  expect(restart).toHaveBeenCalledTimes(1);
  expect(await cache.getSession()).toBeUndefined();
});

test('a server that support staff try gets no session but its own', async () => {
  fakeServer({ '/api/json/newssid': 'OTHER' });
  await cache.cacheSession('SESSION');
  await cache.cacheDebugServerConfig(profile);
  const provider = ConfigurationProvider.getInstance();
  const { serverConfig } = provider;
  await provider.setConfig(true);
  expect([await getSession(), await getSession()]).toEqual(['OTHER', 'OTHER']);
  Object.assign(provider, { serverConfig, isDebug: false });
  expect(await getSession()).toBe('SESSION');
});

test('leaving debug mode also leaves the server that was chosen in it', async () => {
  const store = storeWith({});
  store.dispatch(setDebugMode(true));
  await cache.cacheDebugServerConfig(profile);
  expect(await cache.getIsDebugMode()).toBe(true);

  store.dispatch(setDebugMode(false));
  expect(store.getState().application.isDebugMode).toBe(false);
  expect([await cache.getIsDebugMode(), await cache.getDebugServerConfig()]).toEqual([false, undefined]);
});
