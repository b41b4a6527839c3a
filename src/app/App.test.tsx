import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Injector } from '../core/Injector';
import { NotificationService } from '../core/push/NotificationService';
import { AnalyticsService } from '../core/reporting/AnalyticsService';
import { Failing, fakeServer } from '../core/server/fakeServer';
import { DeepLinkService } from '../navigation/DeepLinkService';
import { ViewSettingsService, ZelvosettingsService } from '../restaurants/viewSettings';
import { ApplicationFlow } from '../store/application/ApplicationFlow';
import { App } from './App';
import { ZelvoApplicationFlow } from './flow/ZelvoApplicationFlow';
import { store } from './store';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

class QuietNotifications extends NotificationService {}
class QuietAnalytics extends AnalyticsService {}

test('a start that fails can be tried again; entering puts the tabs in the place of the start', async () => {
  const requests = fakeServer({ '/api/json/restaurants': new Failing(500) });
  const services = Injector.getInstance();
  services.inject(NotificationService, new QuietNotifications());
  services.inject(AnalyticsService, new QuietAnalytics());
  services.inject(DeepLinkService, new DeepLinkService());
  services.inject(ViewSettingsService, new ZelvosettingsService());
  services.inject(ApplicationFlow, new ZelvoApplicationFlow());

  render(<App />);
  fireEvent.press(await screen.findByText('Повторить попытку'));
  await screen.findByText('Инициализация приложения');
  await screen.findByText('Повторить попытку');
  expect(requests.filter(({ pathname }) => pathname === '/api/json/restaurants')).toHaveLength(2);

  await act(async () => store.dispatch({ type: 'SHOW_HOME_SCREEN' }));
  expect(screen.getByText('Кабинет')).toBeTruthy();
  expect(screen.queryByText('Повторить попытку')).toBeNull();

  const payload = { Cart: { Content: [{ Count: 2 }] } };
  await act(async () => store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload } as never));
  // What a screen reader says of the tabs.
  expect(screen.getByLabelText('Корзина, 2')).toBeTruthy();
  expect(screen.getByLabelText('Кабинет')).toBeTruthy();
});
