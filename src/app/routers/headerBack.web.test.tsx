import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act } from 'react';
import { Provider } from 'react-redux';
import type { RouteParams } from '../../navigation/routeParams';
import { drawForTest } from '../../platform/drawForTest';
import type { ScreenTable } from '../screens';
import { storeWith } from '../storeWith';
import { ScreenStack } from './ScreenStack';

const navigator = createNavigationContainerRef<RouteParams>();
const Page = () => null;
const screens = { Groups: { component: Page }, Group: { component: Page }, Product: { component: Page } };

beforeAll(() => {
  window.matchMedia = jest.fn().mockReturnValue({ matches: true });
  window.ResizeObserver = class {
    observe() {}
    unobserve() {}
    disconnect() {}
  };
});

test("a double click on the header's way back leaves one screen", async () => {
  const routes = [{ name: 'Groups' }, { name: 'Group' }, { name: 'Product' }] as const;
  await drawForTest(
    <Provider store={storeWith({})}>
      <NavigationContainer ref={navigator} initialState={{ index: 2, routes: [...routes] }}>
        <ScreenStack screens={screens as unknown as ScreenTable} />
      </NavigationContainer>
    </Provider>,
  );
  const press = () =>
    act(async () =>
      Array.from(document.querySelectorAll<HTMLElement>('[aria-label="Назад"]')).at(-1)?.click(),
    );
  await press();
  await press();
  expect(navigator.getCurrentRoute()?.name).toBe('Group');
});
