import { act, fireEvent, screen } from '@testing-library/react-native';
import { Injector } from '../../core/Injector';
import { AnalyticsService } from '../../core/reporting/AnalyticsService';
import { alert } from '../../platform/alert';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { demoMenu, showWithMenu } from '../menuForTest';
import { GroupsScreen } from './GroupsScreen';

class QuietAnalytics extends AnalyticsService {}
beforeAll(() => Injector.getInstance().inject(AnalyticsService, new QuietAnalytics()));
beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.clearAllMocks();
});

const { categories } = demoMenu();
const BURGER = 'Свой бургер';

function show(slices?: Parameters<typeof showWithMenu>[1]) {
  const navigation = navigationForTest();
  const store = showWithMenu(<GroupsScreen navigation={navigation} route={{ name: 'Groups' }} />, slices);
  return { store, opened: () => navigation.navigate.mock.calls.map(([route, params]) => [route, params]) };
}
const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
const tap = (name: string) => fireEvent.press(screen.getByText(name));

test.each([
  ['dishes', 'Пицца', 'Group'],
  ['several things to put together', 'Соберите сами', 'Group'],
  ['one thing to put together', BURGER, 'ConstructorCard'],
])('a category with %s', (_case, name, route) => {
  const { store, opened } = show();
  const category = categories.find(({ Name }) => Name === name);
  tap(name);
  expect(opened()).toEqual([[route, expect.objectContaining({ headerTitle: name })]]);
  expect(store.getState().application.currentGroupId).toBe(category?.ID);
});

/** The menu with something else to put together in place of the burger. */
const withBuilder = (change: object | null) => ({
  data: {
    categories: categories.map((category) => {
      if (category.Name !== BURGER) return category;
      const Constructors = change ? category.Constructors.map((one) => ({ ...one, ...change })) : [];
      return { ...category, Constructors };
    }),
  },
});

test('what is put together on the large screen opens there, and what is missing is told of', () => {
  const { opened } = show(withBuilder({ IsBig: true }));
  tap(BURGER);
  expect(opened()).toEqual([['Constructor', expect.objectContaining({ headerTitle: BURGER })]]);

  screen.unmount();
  const missing = show(withBuilder(null));
  tap(BURGER);
  expect(missing.opened()).toEqual([]);
  expect(alert).toHaveBeenCalledWith('Внимание', 'Данный функционал временно недоступен');
});

test('a restaurant that wants to know first where the order goes asks before anything is put together', () => {
  const { opened } = show({
    restaurants: { terminalSelectOptions: { showAddressSelectBeforeProductAdded: true } },
  });
  tap(BURGER);
  pass(300);
  tap('Пицца');
  expect(opened()).toEqual([
    ['OrderDestination', { mustBeSelected: false }],
    ['Group', expect.objectContaining({ headerTitle: 'Пицца' })],
  ]);
});

test('a restaurant that came without its menu offers to fetch it', () => {
  show({ application: { dataLoaded: true }, data: { categories: [] } });
  expect(screen.getByText('Нет продуктов')).toBeTruthy();
});
