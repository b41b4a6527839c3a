import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, useEffect } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { OverlayScreen } from '../app/routers/OverlayScreen';
import { storeWith } from '../app/storeWith';
import { alert } from '../platform/alert';
import { drawForTest } from '../platform/drawForTest';
import type { RootState } from '../store/types';
import { Theme } from '../theme/Theme';
import { ZelvoDeepLinkService } from './DeepLinkService';
import { NavigationRoot } from './NavigationRoot';
import { navigate, navigationRef, showOverlay } from './navigationRef';
import type { RouteParams, SheetInput } from './routeParams';

const Tab = createBottomTabNavigator<RouteParams>();
const Stack = createNativeStackNavigator<RouteParams>();

let timesOpened = 0;
function Page() {
  useEffect(() => {
    timesOpened += 1;
  }, []);
  return <Text>{Theme.dictionary.basic.search}</Text>;
}
const Main = () => (
  <Stack.Navigator>
    <Stack.Screen name="home" component={Page} />
    <Stack.Screen name="Actions" component={Page} />
  </Stack.Navigator>
);
const Menu = () => (
  <Stack.Navigator>
    <Stack.Screen name="Groups" component={Page} />
    <Stack.Screen name="Group" component={Page} />
  </Stack.Navigator>
);
const Tabs = () => (
  <Tab.Navigator screenOptions={{ lazy: false, headerShown: false }}>
    <Tab.Screen name="Main" component={Main} />
    <Tab.Screen name="Menu" component={Menu} />
  </Tab.Navigator>
);

/** The application's navigators in small. */
function Application() {
  return (
    <Provider store={store}>
      <NavigationRoot navigator={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="home" component={Tabs} />
          <Stack.Screen name="Product" component={Page} />
          <Stack.Screen name="Action" component={Page} />
          <Stack.Screen name="GroupAboveTabs" component={Page} />
          <Stack.Screen name="OnlinePayment" component={Page} />
          <Stack.Screen name="OrderDestination" component={Page} />
          <Stack.Screen name="OrderComplete" component={Page} />
          <Stack.Screen name="Stories" component={Page} />
          <Stack.Screen
            name="Overlay"
            component={OverlayScreen}
            options={{ presentation: 'transparentModal' }}
          />
        </Stack.Navigator>
      </NavigationRoot>
    </Provider>
  );
}

const menu = {
  categories: [{ ID: '7', ChildGroups: [] }],
  products: { '42': { ID: '42', Name: 'Маргарита' } },
};
const store = storeWith({ data: menu as unknown as RootState['data'] });
const links = new ZelvoDeepLinkService();
links.setStore(store);

const open = (url: string) => act(async () => links.onUrlChanged({ url }));
const go = (...route: Parameters<typeof navigate>) => act(async () => navigate(...route));
const pressBack = () =>
  act(async () => {
    document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true, cancelable: true }));
  });

const current = () => navigationRef.getCurrentRoute()?.name;
const aboveTabs = () =>
  navigationRef
    .getRootState()
    ?.routes.slice(1)
    .map(({ name }) => name);

beforeAll(() => {
  Element.prototype.animate = jest.fn();
  window.matchMedia = jest.fn().mockReturnValue({ matches: false });
  window.ResizeObserver = class {
    observe() {}
    unobserve() {}
    disconnect() {}
  };
});
afterEach(() => {
  jest.clearAllMocks();
});

test('before the guest has entered, links and calls are dropped and not made up for', async () => {
  await open('zelvo://product/42');
  await open('zelvo://menu');
  await go('Actions');
  await drawForTest(<Application />);
  expect(current()).toBe('home');
  expect(alert).not.toHaveBeenCalled();
});

describe('in the application', () => {
  beforeEach(() => drawForTest(<Application />));

  test.each([
    ['zelvo://action', 'Actions', undefined],
    ['zelvo://action/', 'Actions', undefined],
    ['zelvo://action/15', 'Action', { id: '15' }],
    ['anything://menu', 'Groups', undefined],
    ['zelvo://category/7/12', 'Group', { id: '7', subgroupId: '12' }],
    ['zelvo://product/42', 'Product', expect.objectContaining({ productId: '42', headerTitle: 'Маргарита' })],
    ['zelvo://other/42', 'home', undefined],
    ['category/7', 'home', undefined],
  ])('the link %s leads to %s', async (url, route, params) => {
    await open(url);
    expect(navigationRef.getCurrentRoute()).toMatchObject({ name: route, ...(params && { params }) });
  });

  test.each([
    ['zelvo://product/constructor', 'Продукт не найден'],
    ['zelvo://product/__proto__', 'Продукт не найден'],
    ['zelvo://product', 'Продукт не найден'],
    ['zelvo://category/__proto__', 'Категория не найдена'],
    ['zelvo://category', 'Категория не найдена'],
  ])('the link %s points to nothing', async (url, message) => {
    await open(url);
    expect(alert).toHaveBeenCalledWith('Предупреждение', message);
    expect(current()).toBe('home');
  });

  test('a screen of another tab opens from above the tabs, whose screens go', async () => {
    await go('Product', { productId: '42' });
    await go('Group', { id: '7' });
    expect(current()).toBe('Group');
    expect(aboveTabs()).toEqual([]);
  });

  test('a link closes nothing', async () => {
    await go('Product', { productId: '1' });
    await go('Action', { id: '15' });
    await open('zelvo://category/7/12');
    await open('zelvo://product/42');
    expect(aboveTabs()).toEqual(['Product', 'Action', 'GroupAboveTabs', 'Product']);
    await pressBack();
    expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ id: '7', subgroupId: '12' });
  });

  test.each([
    ['OnlinePayment', undefined],
    ['Stories', undefined],
    ['OrderDestination', { mustBeSelected: true }],
    ['Overlay', { fixed: true }],
  ] as const)('links wait for the end of %s %j, and the latest opens', async (route, params) => {
    await go(route, params as never);
    await open('zelvo://action/15');
    await open('zelvo://product/42');
    expect(aboveTabs()).toEqual([route]);
    await act(async () => navigationRef.goBack());
    expect(aboveTabs()).toEqual(['Product']);
    await act(async () => navigationRef.goBack());
    expect(aboveTabs()).toEqual([]);
  });

  test('going to a screen that is open below returns to it; a sheet opens above', async () => {
    await go('Overlay', {});
    await go('OrderDestination', { mustBeSelected: true });
    await go('Overlay', {});
    expect(aboveTabs()).toEqual(['Overlay', 'OrderDestination', 'Overlay']);
    await go('OrderDestination');
    expect(aboveTabs()).toEqual(['Overlay', 'OrderDestination']);
    // Its guest must still choose.
    expect(navigationRef.getCurrentRoute()?.params).toEqual({ mustBeSelected: true });
  });

  test.each([
    ['Product', { productId: '42' }, 'home'],
    ['OrderDestination', { selectTerminal: true }, 'home'],
    ['OrderDestination', { mustBeSelected: true }, 'OrderDestination'],
    ['OrderComplete', { orderId: '1' }, 'OrderComplete'],
    ['Stories', {}, 'home'],
  ] as const)('the back button on %s with %j leads to %s', async (route, params, left) => {
    await go(route, params);
    await pressBack();
    expect(current()).toBe(left);
  });

  test('a sheet gets all that it was opened with, and closes itself even under a later screen', async () => {
    // The toolkit warns of functions among parameters: they couldn't be saved with the state. We don't save it.
    jest.spyOn(console, 'warn').mockImplementation();
    let sheet: SheetInput | undefined;
    const draw = (input: SheetInput) => {
      sheet = input;
      return <Text>sheet</Text>;
    };
    await act(async () => showOverlay(draw, { title: 'Соусы' }));
    expect(document.body.textContent).toContain('sheet');
    expect(sheet).toMatchObject({ title: 'Соусы' });

    await go('OrderDestination', { mustBeSelected: true });
    await act(async () => sheet?.navigation.goBack());
    expect(aboveTabs()).toEqual(['OrderDestination']);
  });

  test('another language reaches every open screen, and none begins anew', async () => {
    await open('zelvo://category/7');
    await go('Product', { productId: '42' });
    const before = { texts: document.body.textContent?.split('Поиск').length, opened: timesOpened };
    expect(before.texts).toBe(5);

    await act(async () => {
      Theme.setActiveLanguage('UA');
      store.dispatch({ type: 'SETTINGS_CHANGED' });
    });
    expect(document.documentElement.lang).toBe('uk');
    expect(document.body.textContent).not.toContain('Поиск');
    expect({ texts: document.body.textContent?.split('Пошук').length, opened: timesOpened }).toEqual(before);
    expect(current()).toBe('Product');
  });
});
