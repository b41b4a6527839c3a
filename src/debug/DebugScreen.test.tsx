import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { ClientSettings } from '../../client/settings';
import { MapService } from '../addresses/maps/MapService';
import type { PricedMapPolygon } from '../addresses/maps/types';
import { storeWith } from '../app/storeWith';
import { AppConfigService } from '../core/AppConfigService';
import { CacheService } from '../core/CacheService';
import { globals } from '../core/globals';
import type { RouteParams } from '../navigation/routeParams';
import { copyText } from '../platform/clipboard';
import { restart } from '../platform/restart';
import { DebugJson } from './DebugJson';
import { DebugScreen } from './DebugScreen';

jest.mock('../platform/clipboard', () => ({ copyText: jest.fn(async () => true) }));
jest.mock('../platform/restart', () => ({ restart: jest.fn(async () => undefined) }));

const Stack = createNativeStackNavigator<RouteParams>();

async function open(store = storeWith({})) {
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="DEBUG_SCREEN" component={DebugScreen} />
          <Stack.Screen name="DEBUG_JSON" component={DebugJson} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(async () => undefined);
  return store;
}

const press = (label: string) => act(async () => fireEvent.press(screen.getByText(label)));
const copied = () => jest.mocked(copyText).mock.calls.flat();

jest.useFakeTimers();
beforeEach(() => {
  jest.clearAllMocks();
  globals.api = { session: 'SESSION' };
});
afterEach(() => jest.restoreAllMocks());

test('a tap copies a value; what is missing, the session and the access key copy nothing', async () => {
  await open(storeWith({ clientState: { SelectedSelfserviceTerminalID: 'TERMINAL' } }));
  for (const title of ['Сессия пользователя', 'SSID', 'Токен пуш-уведомлений', 'Терминал доставки']) {
    await press(title);
  }
  await press('Теминал самовывоза');
  expect(copied()).toEqual(['TERMINAL']);
});

test('no way through the records leads to a whole key', async () => {
  const YandexMapKey = 'maps-key-12345';
  await open(storeWith({ restaurants: { settings: { YandexMapKey } } }));
  await press('Базовый конфиг');
  await press('server');
  await press('ssid');
  const { ssid } = ClientSettings.server;
  expect(copied()).toEqual([`${'*'.repeat(ssid.length - 4)}${ssid.slice(-4)}`]);
  expect(screen.queryByText(ssid)).toBeNull();
});

test('a menu of thousands of dishes opens with no more rows than the screen needs', async () => {
  const products = Object.fromEntries(
    Array.from({ length: 2000 }, (_, index) => [`dish${index}`, { ID: `dish${index}`, Name: 'Том Ям' }]),
  );
  await open(storeWith({ data: { products } as object }));
  await press('data');
  await press('products');
  expect(screen.getByText('dish0')).toBeTruthy();
  expect(screen.getAllByText(/^dish\d+$/).length).toBeLessThan(100);
  await press('dish0');
  expect(screen.getByText('Том Ям')).toBeTruthy();
});

test('the delivery map is offered when there is one', async () => {
  const { priceRules } = (await open(storeWith({ restaurants: { priceRules: {} } }))).getState().restaurants;
  expect(screen.queryByText('Конфигурация карт')).toBeNull();
  screen.unmount();

  jest.replaceProperty(AppConfigService.getInstance(), 'mapsApiKey', 'KEY');
  const createPriceService = jest.spyOn(MapService.prototype, 'createPriceService');
  jest
    .spyOn(MapService.prototype, 'getPolygonsV2')
    .mockResolvedValue([{ polygonTitle: 'Центр' } as PricedMapPolygon]);
  await open(storeWith({ restaurants: { priceRules } }));
  expect(createPriceService).toHaveBeenCalledWith(priceRules);
  await press('Терминалы');
  await press('0');
  expect(screen.getByText('Центр')).toBeTruthy();
});

test('leaving debug mode forgets it and the chosen server, then starts anew', async () => {
  const cache = CacheService.getInstance();
  await cache.cacheIsDebugMode(true);
  const store = await open(storeWith({ application: { isDebugMode: true } }));
  await press('ОТКЛЮЧИТЬ РЕЖИМ ДЕБАГА');
  expect(store.getState().application.isDebugMode).toBe(false);
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(restart).toHaveBeenCalledTimes(1);
  expect(await cache.getIsDebugMode()).toBe(false);
});
