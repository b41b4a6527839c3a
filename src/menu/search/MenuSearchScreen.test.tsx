import { act, fireEvent, screen } from '@testing-library/react-native';
import { Injector } from '../../core/Injector';
import { Failing, fakeServer } from '../../core/server/fakeServer';
import type { ScreenProps } from '../../navigation/routeParams';
import { ViewSettingsService, ZelvosettingsService } from '../../restaurants/viewSettings';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { demoMenu, showWithMenu } from '../menuForTest';
import { MenuSearchScreen } from './MenuSearchScreen';

beforeAll(() => Injector.getInstance().inject(ViewSettingsService, new ZelvosettingsService()));
beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const FIND = '/api/json/menu/find';
const [dish] = Object.values(demoMenu().products).filter(({ Name }) => Name === 'Маргарита');
const found = { ID: dish?.ID, Name: 'Маргарита', PriceModified: 430, SmallImage: { Path: '/dish.png' } };

function open() {
  const navigation = { ...navigationForTest(), push: true };
  const props = {
    navigation,
    route: { name: 'MENU_SEARCH_SCREEN' },
  } as unknown as ScreenProps<'MENU_SEARCH_SCREEN'>;
  showWithMenu(<MenuSearchScreen {...props} />, {
    menuSearch: { items: [{ id: 'OLD', name: 'Найдено раньше', image: '', description: '' }] },
  });
  return navigation;
}
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Искать в меню'), text);
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

const TOO_SHORT = 'Для начала поиска введите 3 символа и более';

test('the menu is searched once the guest pauses, for what stands in the field then', async () => {
  const requests = fakeServer({ [FIND]: [found] });
  const navigation = open();
  expect(screen.queryByText('Найдено раньше')).toBeNull();
  expect(screen.getByText(TOO_SHORT)).toBeTruthy();

  for (const text of ['мар', 'марг', 'марга']) {
    type(text);
    await pass(249);
  }
  expect(requests).toEqual([]);
  await pass(1);
  // The keyboard's word ends with a blank.
  type('марга ');
  await pass(250);
  expect(requests.map(({ searchParams }) => searchParams.get('text'))).toEqual(['марга']);
  expect(screen.queryByText(TOO_SHORT)).toBeNull();

  // The search goes first, then its dish opens.
  fireEvent.press(screen.getByText('Маргарита'));
  expect(navigation.goBack).toHaveBeenCalled();
  expect(navigation.dispatch).not.toHaveBeenCalled();
  await pass(0);
  expect(navigation.dispatch).toHaveBeenCalledWith(
    expect.objectContaining({
      payload: { name: 'Product', params: expect.objectContaining({ productId: dish?.ID }) },
    }),
  );
});

test.each([
  ['nothing found', [], 'Ничего не найдено'],
  ['a failure', new Failing(500), 'Произошла ошибка :('],
])('%s is told', async (_case, answer, words) => {
  fakeServer({ [FIND]: answer });
  open();
  type('марга');
  await pass(250);
  expect(screen.getByText(words)).toBeTruthy();
});
