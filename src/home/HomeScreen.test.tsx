import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../app/storeWith';
import { Injector } from '../core/Injector';
import { NotificationService } from '../core/push/NotificationService';
import { AnalyticsService } from '../core/reporting/AnalyticsService';
import { fakeServer } from '../core/server/fakeServer';
import { alert } from '../platform/alert';
import { removeGlobalMessage } from '../restaurants/actions';
import { changeBlockLoaderState } from '../store/application/actions';
import type { AppAction } from '../store/types';
import { navigationForTest } from '../ui/screens/navigationForTest';
import { isScreenVisible } from '../ui/screens/useIsVisible';
import { HomeScreen } from './HomeScreen';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('../ui/screens/useIsVisible');
jest.mock('../ui/later', () => ({ later: () => () => null }));
jest.mock('./main/LegalDocumentsSheet', () => ({ LegalDocumentsSheet: () => null }));

const services = Injector.getInstance();
services.inject(NotificationService, new (class extends NotificationService {})());
services.inject(AnalyticsService, new (class extends AnalyticsService {})());

const navigation = navigationForTest();

/** What the restaurant wants to know, in the order in which it asks. */
const asked: string[] = [];
navigation.navigate.mockImplementation((name: string) => asked.push(name));
jest.mocked(alert).mockImplementation((_title, message = '') => asked.push(message));

beforeEach(() => {
  jest.useFakeTimers();
  fakeServer({});
  asked.length = 0;
  jest.mocked(isScreenVisible).mockReturnValue(true);
});
afterEach(() => jest.useRealTimers());

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

function enter(group: string) {
  const store = storeWith({
    application: { dataLoaded: true },
    restaurants: {
      globalMessage: { isAllTerminalsDisabled: false, message: 'Закрыто' },
      terminalSelectOptions: { showAddressSelectAtEntrance: true },
    },
    clientState: {
      OffersInUsed: [{ ID: group, OffersSpecifiers: [{ OfferID: '1' }, { OfferID: '2' }] }],
    },
  } as never);
  const route = { key: 'home', name: 'home', params: undefined } as const;
  const screen = render(
    <Provider store={store}>
      <HomeScreen navigation={navigation as never} route={route} />
    </Provider>,
  );
  return { screen, store };
}

test('the offer is asked about at once, the destination above it, the message comes last', () => {
  enter('A');
  expect(asked).toEqual(['Overlay']);
  pass(399);
  expect(asked).toHaveLength(1);
  pass(100);
  expect(asked).toEqual(['Overlay', 'OrderDestination']);
  pass(1000);
  expect(asked).toEqual(['Overlay', 'OrderDestination', 'Закрыто']);

  enter('A').screen.unmount();
  pass(1000);
  expect(asked).toHaveLength(3);
});

test('a guest who has gone on is not asked for a destination, and an old message is not shown', () => {
  const { store } = enter('B');
  jest.mocked(isScreenVisible).mockReturnValue(false);
  act(() => {
    store.dispatch(removeGlobalMessage());
  });
  pass(1000);
  expect(asked).toEqual(['Overlay']);
});

test('another restaurant asks its own questions, but not when its load has failed', () => {
  const { store } = enter('C');
  pass(1000);
  asked.length = 0;
  const dispatch = (action: AppAction) => act(() => void store.dispatch(action));
  const load = (end: AppAction) => {
    dispatch(changeBlockLoaderState(true));
    dispatch(end);
    dispatch(changeBlockLoaderState(false));
  };
  load({ type: 'INIT_FAIL', restaurantId: 'OTHER' });
  pass(1000);
  expect(asked).toEqual([]);
  load({ type: 'DATA_LOAD_SUCCESS' });
  pass(1000);
  expect(asked).toEqual(['OrderDestination', 'Закрыто']);
});
