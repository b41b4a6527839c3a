import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import type { Cart } from '../../cart/types';
import { AppConfigService } from '../../core/AppConfigService';
import { globals } from '../../core/globals';
import { fakeServer } from '../../core/server/fakeServer';
import { productForTest } from '../../product/productForTest';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { PointMenuScreen } from './PointMenuScreen';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

AppConfigService.getInstance().setImageSizes({ ProductNormal: { Width: 960, Height: 600 } });
globals.currency = { main: { usual: '', short: '', sign: '₽', icon: '' }, points: { sign: 'Б' } };

const dish = (id: string, fields: object) =>
  productForTest(id, { PriceInPoints: { 2: 130 }, CanOrderWithDelivery: true, ...fields });
const products = {
  coffee: dish('coffee', { Name: 'Американо' }),
  tea: dish('tea', { Name: 'Чай', HasOptions: true }),
};

function open(balance: number, usedPoints = 0) {
  const navigation = navigationForTest();
  const store = storeWith({
    cabinet: { points: { 2: balance } },
    // One that the menu doesn't have.
    data: { products, presents: ['gone', 'coffee', 'tea'] },
    clientState: { Cart: { ToPayWithPoints: { WithDiscount: usedPoints } } as Cart },
    restaurants: { terminalSelectOptions: { showAddressSelectBeforeProductAdded: true } },
  });
  render(
    <Provider store={store}>
      <PointMenuScreen navigation={navigation} route={{ name: 'PointsMenu' }} />
    </Provider>,
  );
  return navigation;
}

test.each([
  [300, 0, 'У Вас 300 Б', null],
  [300, 120.5, 'У Вас 300 Б', 'Доступно 179.5 Б'],
  [0, 120, 'У Вас 0 Б', null],
  [-1, 0, 'Ошибка при получении баллов', null],
])('with %d points, of which the cart takes %d', (balance, used, owned, left) => {
  open(balance, used);
  expect(screen.getByText(owned)).toBeTruthy();
  expect(screen.queryByText(left ?? /Доступно/) !== null).toBe(left !== null);
});

test('a dish goes into the cart at once, unless the guest must choose, and nobody asks for an address', async () => {
  const answer = { CartChanged: true, AllItemsCount: 1, TotalAmount: 0 };
  const requests = fakeServer({ '/cart/addProduct': answer, '/client/state': () => new Promise(() => {}) });
  const { navigate } = open(300);
  for (const button of screen.getAllByLabelText('В корзину')) {
    fireEvent.press(button);
    await act(() => jest.advanceTimersByTimeAsync(400));
  }
  expect(requests.map(({ pathname }) => pathname)).toEqual(['/cart/addProduct', '/client/state']);
  expect(navigate.mock.calls.map(([route, params]) => [route, params])).toEqual([
    ['Product', { productId: 'tea', headerTitle: 'Чай', points: true }],
  ]);
});
