import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { ZelvoApplicationFlow } from '../app/flow/ZelvoApplicationFlow';
import { storeWith } from '../app/storeWith';
import { CartScreen } from '../cart/CartScreen';
import { OrderScreen } from '../checkout/order/OrderScreen';
import { Injector } from '../core/Injector';
import { NotificationService } from '../core/push/NotificationService';
import { AnalyticsService } from '../core/reporting/AnalyticsService';
import { fakeServer } from '../core/server/fakeServer';
import { HomeScreen } from '../home/HomeScreen';
import { GroupsScreen } from '../menu/groups/GroupsScreen';
import { ApplicationFlow } from '../store/application/ApplicationFlow';
import { navigationForTest } from '../ui/screens/navigationForTest';
import { ViewSettingsService, ZelvosettingsService } from './viewSettings';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('../ui/screens/useIsVisible');
jest.mock('../ui/later', () => ({ later: () => () => null }));

const reload = jest.fn();
const services = Injector.getInstance();
services.inject(NotificationService, new (class extends NotificationService {})());
services.inject(AnalyticsService, new (class extends AnalyticsService {})());
services.inject(ViewSettingsService, new ZelvosettingsService());
services.inject(
  ApplicationFlow,
  Object.assign(new ZelvoApplicationFlow(), { reloadRestaurant: () => reload }),
);

beforeEach(() => {
  jest.useFakeTimers();
  fakeServer({});
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  ['home page', HomeScreen],
  ['menu', GroupsScreen],
  ['cart', CartScreen],
  ['order', OrderScreen],
] as [string, ComponentType<object>][])(
  'where the restaurant could not be loaded the %s says so, and loads it',
  (_, Screen) => {
    const application = { dataLoaded: true, initFail: true, failedRestaurantId: 'R1' };
    const props = { navigation: navigationForTest(), route: { key: 'screen', name: 'Screen' } };
    render(
      <Provider store={storeWith({ application })}>
        <Screen {...props} />
      </Provider>,
    );
    expect(screen.getByText('Произошла ошибка при загрузке данных с сервера')).toBeTruthy();
    reload.mockClear();
    fireEvent.press(screen.getByRole('button', { name: /обновить/i }));
    expect(reload).toHaveBeenCalledTimes(1);
  },
);
