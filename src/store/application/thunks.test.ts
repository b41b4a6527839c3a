import { storeWith } from '../../app/storeWith';
import { CacheService } from '../../core/CacheService';
import { ConfigurationProvider } from '../../core/server/ConfigurationProvider';
import { fakeServer } from '../../core/server/fakeServer';
import { getSession, setDebugMode, updateConfig } from './thunks';

const cache = CacheService.getInstance();
const profile = { protocol: 'https', domain: 'other.example', ssid: 'KEY', applicationId: 'APP' };

afterEach(() => jest.restoreAllMocks());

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

test('screens hear of a configuration that says something else, or in another language', async () => {
  const store = storeWith({});
  const read = async (config: object) => {
    fakeServer({ '/api/json/appconfig': { config } });
    await store.dispatch(updateConfig());
    return store.getState().application.settingsChanges;
  };
  const config = { hideEmail: true, usedLanguage: { R1: 'UA' } };
  expect([await read(config), await read(config)]).toEqual([1, 1]);
  await cache.cacheRestaurant('Київ', 'R1');
  expect([await read(config), await read({})]).toEqual([2, 3]);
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
