import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { ZelvoApplicationFlow } from '../app/flow/ZelvoApplicationFlow';
import { storeWith } from '../app/storeWith';
import { globals } from '../core/globals';
import { Injector } from '../core/Injector';
import { ApplicationFlow } from '../store/application/ApplicationFlow';
import type { SelectRow } from '../ui/sheets/SelectItem';
import { CityChanger } from './CityChanger';

const changed = jest.fn();
const onRestaurantChanged =
  (...choice: unknown[]) =>
  async () =>
    changed(...choice);
beforeAll(() => {
  Injector.getInstance().inject(
    ApplicationFlow,
    Object.assign(new ZelvoApplicationFlow(), { onRestaurantChanged }),
  );
});

const restaurant = (ID: string) => ({ ID, Name: `Имя ${ID}`, Domain: `${ID}.example` });
const tabs = { getState: jest.fn(), reset: jest.fn() };
const navigation = { navigate: jest.fn(), goBack: jest.fn(), dispatch: jest.fn(), getParent: () => tabs };

beforeEach(() => {
  jest.clearAllMocks();
  globals.api = { restaurant: 'R1' };
  const home = {
    name: 'Main',
    state: { index: 2, routes: [{ name: 'Home' }, { name: 'Actions' }, { name: 'ActionCard' }] },
  };
  const menu = { name: 'Menu', key: 'menu', state: { routes: ['Group'] } };
  tabs.getState.mockReturnValue({ index: 0, routes: [home, menu] });
});

function show(ids: readonly string[], application = {}) {
  const restaurants = Object.fromEntries(ids.map((id) => [id, restaurant(id)]));
  const store = storeWith({
    application: { session: 'SESSION', ...application },
    restaurants: { restaurants, restaurantInfo: { Title: 'Город' } },
  });
  render(
    <Provider store={store}>
      <CityChanger navigation={navigation as never} />
    </Provider>,
  );
  fireEvent.press(screen.getByText('Город'));
}

async function choose(name: string) {
  const sheet = navigation.navigate.mock.lastCall?.[1] as { items: SelectRow[] } | undefined;
  await sheet?.items.find(({ label }) => label === name)?.onPress?.();
}

test.each([
  ['another restaurant is loaded', 'R2', {}, [['R2.example', 'R2', 'Имя R2', 'SESSION']]],
  ['the same one stays', 'R1', {}, []],
  [
    'the same one is loaded when it failed to',
    'R1',
    { initFail: true },
    [['R1.example', 'R1', 'Имя R1', 'SESSION']],
  ],
])(
  '%s, and the menu starts at its first screen, without an open promotion',
  async (_, id, application, changes) => {
    show(['R1', 'R2'], application);
    await choose(`Имя ${id}`);
    expect(changed.mock.calls).toEqual(changes);
    expect(tabs.reset).toHaveBeenCalledWith({
      index: 0,
      routes: [
        { name: 'Main', state: { index: 1, routes: [{ name: 'Home' }, { name: 'Actions' }] } },
        { name: 'Menu', key: 'menu', state: undefined },
      ],
    });
  },
);

test('the only restaurant offers no choice', () => {
  show(['R1']);
  expect(navigation.navigate).not.toHaveBeenCalled();
});
