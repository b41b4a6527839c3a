import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { ZelvoApplicationFlow } from '../app/flow/ZelvoApplicationFlow';
import type { AppStore } from '../app/store';
import { storeWith } from '../app/storeWith';
import { Injector } from '../core/Injector';
import { ApplicationFlow } from '../store/application/ApplicationFlow';
import { useAppSelector } from '../store/hooks';
import { showHomeScreenSelector } from '../store/selectors';
import type { AppAction } from '../store/types';
import { AuthScreen } from './AuthScreen';
import { BonusSystems, stepRouter } from './types';

const initialize = jest.fn(() => async () => undefined);
beforeAll(() =>
  Injector.getInstance().inject(ApplicationFlow, Object.assign(new ZelvoApplicationFlow(), { initialize })),
);

const navigation = { addListener: () => () => undefined, navigate: jest.fn() };

function screenAt(name: 'Initial' | 'CabinetAuth', params?: object) {
  const props = { navigation, route: { key: name, name, params } };
  return <AuthScreen key={name} {...(props as unknown as Parameters<typeof AuthScreen>[0])} />;
}

/** The application in small: entering it closes the start screen and opens the cabinet's at the same moment. */
function Application() {
  return useAppSelector(showHomeScreenSelector)
    ? screenAt('CabinetAuth', { parentRoute: 'CabinetStack' })
    : screenAt('Initial');
}

const draw = (store: AppStore, content = screenAt('Initial')) =>
  render(<Provider store={store}>{content}</Provider>);

const happen = (store: AppStore, ...actions: AppAction[]) =>
  act(() => {
    for (const action of actions) store.dispatch(action);
  });

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

const loaded: AppAction = { type: 'DATA_LOAD_SUCCESS' };
const signedIn: AppAction = { type: 'SET_LOGIN_SUCCESS' };
const retried: AppAction = { type: 'REMOVE_INIT_FAIL' };

test.each<[string, AppAction[][], string[]]>([
  ['a new guest', [[loaded]], ['choice']],
  ['a guest of an earlier run', [[signedIn], [loaded]], ['application']],
  ['the same, drawn once', [[signedIn, loaded]], ['application']],
  ['the same, the other way round', [[loaded, signedIn]], ['application']],
  ['a guest who signs in here', [[loaded], [signedIn]], ['choice', 'application']],
  ['a guest whose first load fails', [[signedIn], [retried], [loaded]], ['application']],
])('%s comes to the right place, once', (_, drawings, expected) => {
  const store = storeWith({});
  const dispatch = jest.spyOn(store, 'dispatch');
  draw(store);
  for (const actions of drawings) happen(store, ...actions);

  const reached = dispatch.mock.calls.flatMap(([action]: unknown[]) => {
    const { payload, type } = action as { payload?: unknown; type?: string };
    if (type === 'SHOW_HOME_SCREEN') return ['application'];
    return type === 'CHANGE_STEP' && payload === stepRouter.SIGNIN ? ['choice'] : [];
  });
  expect(reached).toEqual(expected);
});

test('after a fast order the cabinet offers to sign in, and is where the guest comes back to', () => {
  const store = storeWith({ auth: { bonusSystem: BonusSystems.PASSWORD } });
  draw(store, <Application />);
  happen(store, loaded);
  fireEvent.press(screen.getByText('Быстрый заказ'));

  expect(screen.queryByText('Быстрый заказ')).toBeNull();
  fireEvent.press(screen.getByText('Зарегистрироваться'));
  expect(store.getState().authForm).toMatchObject({ authAction: 2, redirectRoute: 'CabinetStack' });
  expect(navigation.navigate).toHaveBeenCalledWith('Auth', {}, { pop: true, merge: true });
});

test('a failure after the menu has come is told as one, and the start can be repeated', () => {
  const store = storeWith({ data: { restaurantSettingsLoading: true } });
  draw(store);
  expect(screen.getByText('Загрузка настроек ресторана')).toBeTruthy();
  happen(store, { type: 'INIT_FAIL' });
  expect(screen.getByText('Произошла ошибка при загрузке данных с сервера')).toBeTruthy();
  fireEvent.press(screen.getByText('Повторить попытку'));
  expect(initialize).toHaveBeenCalledTimes(2);
});

test('a guest who turns away from the list of restaurants to enlarge the letters finds it again', () => {
  const store = storeWith({});
  happen(store, { type: 'SHOW_RESTAURANT_LIST', restaurants: {} });
  draw(store);
  expect(navigation.navigate).toHaveBeenCalledWith('Overlay', expect.anything(), expect.anything());
});
