import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../app/storeWith';
import { Injector } from '../core/Injector';
import { AnalyticsService } from '../core/reporting/AnalyticsService';
import { Failing, type FakeAnswers, fakeServer } from '../core/server/fakeServer';
import type { ScreenProps } from '../navigation/routeParams';
import { alert } from '../platform/alert';
import { ViewSettingsService, ZelvosettingsService } from '../restaurants/viewSettings';
import { navigationForTest } from '../ui/screens/navigationForTest';
import { CartScreen } from './CartScreen';
import type { ClientState } from './types';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

const viewed = jest.fn();
class CartReports extends AnalyticsService {
  override async logCartViewed(...report: unknown[]) {
    viewed(...report);
  }
}
Injector.getInstance().inject(AnalyticsService, new CartReports());
Injector.getInstance().inject(ViewSettingsService, new ZelvosettingsService());

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

const soup = {
  ID: 'line',
  ProductID: 'soup',
  Product: { ID: 'soup', Name: 'Суп', NormalImageURL: { Path: '/soup.png' } },
  Name: 'Суп',
  Count: 2,
};
const sum = { Amount: 1234.5, WithDiscount: 1234.5 };

async function open(state: object, answers: FakeAnswers = {}) {
  const Cart = { Content: [soup], ToPayWithMoneyActive: sum };
  const requests = fakeServer({ '/client/state': { OrderType: 0, Cart, ...state }, ...answers });
  const navigation = navigationForTest();
  const store = storeWith({});
  const route = { key: 'cart', name: 'Cart' };
  render(
    <Provider store={store}>
      <CartScreen {...({ navigation, route } as unknown as ScreenProps<'Cart'>)} />
    </Provider>,
  );
  const visit = () =>
    act(async () => {
      navigation.emit('blur');
      navigation.emit('focus');
      await jest.advanceTimersByTimeAsync(2000);
    });
  await visit();
  return { navigation, requests, store, visit };
}

const said = (Type: number, Text: string) => ({ Type, Text });

test.each<[string, ClientState, string]>([
  [
    'the reasons of the server, and nothing else that it says',
    {
      Invalid: true,
      MessagesV2: [said(0, 'Привет'), said(1, '<b>Мало</b> баллов'), said(4, 'Акция'), said(1, 'Нет пиццы')],
    },
    'Мало баллов\nНет пиццы',
  ],
  [
    'a reason of our own',
    { Invalid: true, Forbidden: true, MessagesV2: [said(2, 'Привет')] },
    'В корзине присутствуют продукты, не прошедшие валидацию',
  ],
  [
    'that the way of ordering is the reason',
    { Forbidden: true },
    'В корзине присутствуют продукты запрещенные для заказа выбранным способом',
  ],
])('a cart that can’t be ordered stays, and the guest reads %s', async (_, state, text) => {
  const { navigation, store } = await open(state);
  act(() => void store.dispatch({ type: 'HIDE_CART_MESSAGE', message: 'Привет' }));
  fireEvent.press(screen.getByText('Оформить заказ'));
  expect(alert).toHaveBeenCalledWith('Невозможно оформить заказ', text);
  expect(store.getState().cart.hiddenMessages).toEqual([]);
  expect(navigation.navigate).not.toHaveBeenCalled();
});

test('each visit reads the cart and reports it; one that can’t be read has a way back', async () => {
  const answers: FakeAnswers = {};
  const { requests, visit } = await open({}, answers);
  await visit();
  expect(requests.filter(({ pathname }) => pathname === '/client/state')).toHaveLength(2);
  expect(viewed.mock.calls).toEqual(Array(2).fill([[expect.objectContaining({ ID: 'line' })], 1234.5]));

  fakeServer({ '/client/state': new Failing(500) });
  await visit();
  expect(viewed).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('ВВЕСТИ ПРОМОКОД')).toBeNull();
  fakeServer({ '/client/state': { OrderType: 0 } });
  fireEvent.press(screen.getByText('ОБНОВИТЬ КОРЗИНУ'));
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(screen.getByText('Корзина пуста')).toBeTruthy();
});

test('a message that nobody has put away shows, however many others have been', async () => {
  const { store } = await open({ MessagesV2: [said(1, 'Мало баллов'), said(0, 'Привет')] });
  act(() => {
    for (const message of ['Привет', 'Вчерашнее']) store.dispatch({ type: 'HIDE_CART_MESSAGE', message });
  });
  expect(screen.getByText('Мало баллов')).toBeTruthy();
  expect(screen.queryByText('Привет')).toBeNull();
});
