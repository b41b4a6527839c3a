import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from 'react';
import { Provider } from 'react-redux';
import { configurationStore } from '../../app/store';
import { NavigationRoot } from '../../navigation/NavigationRoot';
import { goBack, navigate, navigationRef } from '../../navigation/navigationRef';
import type { RouteParams, ScreenProps } from '../../navigation/routeParams';
import { drawForTest } from '../../platform/drawForTest';
import { useIsVisible } from './useIsVisible';

const Stack = createNativeStackNavigator<RouteParams>();
let isVisible = false;

function Cart({ route }: ScreenProps<'Cart'>) {
  isVisible = useIsVisible(route.key);
  return null;
}
const Nothing = () => null;
const Tab = () => (
  <Stack.Navigator>
    <Stack.Screen name="Cart" component={Cart} />
  </Stack.Navigator>
);

test('a screen is seen under sheets, but not under another screen, nor under its sheet', async () => {
  window.ResizeObserver = class {
    observe() {}
    unobserve() {}
    disconnect() {}
  };
  await drawForTest(
    <Provider store={configurationStore()}>
      <NavigationRoot navigator={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="CartStack" component={Tab} />
          <Stack.Screen name="Overlay" component={Nothing} options={{ presentation: 'transparentModal' }} />
          <Stack.Screen name="Order" component={Nothing} />
        </Stack.Navigator>
      </NavigationRoot>
    </Provider>,
  );
  const openSheet = () => navigate('Overlay', {});
  const openOrder = () => navigate('Order');
  const steps = [openSheet, openOrder, openSheet, goBack, goBack, goBack];
  const seen = [isVisible];
  for (const step of steps) {
    await act(async () => step());
    seen.push(isVisible);
  }
  expect(seen).toEqual([true, true, false, false, false, true, true]);
});
