import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import type { ClientState } from '../../cart/types';
import { places } from '../../restaurants/placesForTest';
import { DeliveryPrice } from './DeliveryPrice';
import { OrderScreenMessage } from './OrderScreenMessage';

const line = (Name: string, ...forbidden: string[]) => ({
  Product: { Name },
  ...Object.fromEntries(
    ['AllowCourier', 'AllowPickup', 'AllowInHall'].map((rule) => [rule, !forbidden.includes(rule)]),
  ),
});
const lines = [line('Суп'), line('Вино', 'AllowCourier', 'AllowInHall'), line('Торт', 'AllowInHall')];

function texts(state: object, address: object = places().address): string[] {
  const Cart = { Content: lines, ToPayWithMoneyActive: { WithDiscount: 600 } };
  const clientState = { OrderType: 0, Cart, ...state } as unknown as ClientState;
  const store = storeWith({ restaurants: places().restaurants, address, clientState });
  render(
    <Provider store={store}>
      <DeliveryPrice />
      <OrderScreenMessage />
    </Provider>,
  );
  return screen.queryAllByText(/./).map(({ props }) =>
    [props.children]
      .flat(3)
      .filter((part) => typeof part === 'string')
      .join(''),
  );
}

const terms = (DeliveryCost: number, ModifiedDeliveryCost?: number, ModifiedMinSum = 500) => ({
  DeliveryPaymentInfo: { DeliveryCost, ModifiedDeliveryCost, ModifiedMinSum },
});

test.each<[string, object, string[]]>([
  ['a price', terms(150, 99), ['Стоимость доставки: 99 ₽']],
  ['always free', terms(0, 0), ['Доставка: Бесплатно']],
  ['free this time', terms(150, 0), ['150 ₽', '0 ₽']],
  ['a price that isn’t known', terms(150), []],
  [
    'an invalid cart',
    { ...terms(150, 0), Invalid: true, Messages: ['Нет <b>супа</b>', 'Нет вина'] },
    ['Минимальная сумма заказа: 500 ₽', 'Нет супа', 'Нет вина'],
  ],
  [
    'a forbidden cart',
    { ...terms(150, 0), Forbidden: true },
    ['В корзине находится товар, запрещенный для доставки: Вино'],
  ],
  [
    'the same in the hall',
    { OrderType: 2, Forbidden: true },
    ['В корзине находится товар, запрещенный для заказа в зале: Торт'],
  ],
  ['no reason for it', { OrderType: 1, Forbidden: true }, ['Неизвестная ошибка']],
  ['too small an order', terms(150, 99, 601), ['Минимальная сумма заказа 601 ₽']],
  ['nothing to say', { OrderType: 1 }, []],
])('%s', (_, state, expected) => {
  expect(texts(state)).toEqual(expected);
});

test('without an address nothing is said of the cart, nor of what the delivery costs', () => {
  expect(texts({ Invalid: true }, {})).toEqual([]);
  screen.unmount();
  expect(texts(terms(0, 0), {})).toEqual([]);
});
