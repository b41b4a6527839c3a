import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { Injector } from '../../core/Injector';
import { AnalyticsService } from '../../core/reporting/AnalyticsService';
import { fakeServer } from '../../core/server/fakeServer';
import type { ScreenProps } from '../../navigation/routeParams';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { demoMenu } from '../menuForTest';
import type { StoredProduct } from '../types';
import { CategoryScreen } from './CategoryScreen';

jest.mock('./CategoryProduct', () => ({
  CategoryProduct: ({ product }: { product: StoredProduct }) => product.Name,
}));

class Analytics extends AnalyticsService {}
beforeAll(() => Injector.getInstance().inject(AnalyticsService, new Analytics()));
beforeEach(() => {
  jest.useFakeTimers();
  fakeServer({});
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const data = demoMenu();
const pizza = data.categories.find(({ Name }) => Name === 'Пицца');
const subgroup = (name: string) => pizza?.ChildGroups.find(({ Name }) => Name === name)?.ID;

/** Opens the pizzas as a link does. The result follows another link. */
function open(subgroupId?: string) {
  const navigation = navigationForTest();
  const store = storeWith({ data });
  const link = (id?: string) => {
    const route = { name: 'Group', key: 'Group', params: { id: pizza?.ID ?? '', subgroupId: id } } as const;
    const props = { navigation, route } as unknown as ScreenProps<'Group'>;
    return (
      <Provider store={store}>
        <CategoryScreen {...props} />
      </Provider>
    );
  };
  render(link(subgroupId));
  return { navigation, store, follow: (id?: string) => screen.rerender(link(id)) };
}

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
const openTab = () => screen.getByRole('tab', { selected: true });
const opened = ({ navigate }: ReturnType<typeof navigationForTest>) =>
  navigate.mock.calls.map(([route]) => route);

test('a link opens the tab of its subgroup, and so does another one', () => {
  const { navigation, follow } = open(subgroup('Фирменные'));
  expect(openTab()).toHaveTextContent('Фирменные');
  follow(subgroup('Классика'));
  expect(openTab()).toHaveTextContent('Классика');
  follow('gone');
  expect(openTab()).toHaveTextContent('Все');
  pass(1000);
  expect(opened(navigation)).toEqual([]);
});

test('what is put together on the large screen opens on top of its tab, each time that the tab is chosen', () => {
  const { navigation } = open(subgroup('Собрать свою'));
  expect(openTab()).toHaveTextContent('Собрать свою');
  pass(99);
  expect(opened(navigation)).toEqual([]);
  pass(1);
  expect(opened(navigation)).toEqual(['Constructor']);

  const tap = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
  tap('Собрать свою');
  expect(opened(navigation)).toHaveLength(1);
  tap('Классика');
  tap('Собрать свою');
  tap('Собрать свою');
  expect(opened(navigation)).toHaveLength(3);
  expect(openTab()).toHaveTextContent('Классика');
});

test('a category that a link has opened is the one whose prices follow the cart', () => {
  const { store } = open();
  pass(0);
  expect(store.getState().application.currentGroupId).toBe(pizza?.ID);
});
