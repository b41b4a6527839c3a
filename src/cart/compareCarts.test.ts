import { getCartProductsDiff } from './compareCarts';
import type { Cart, CartProduct } from './types';

const line = (ID: string, Count = 1, RealCount = Count, fields: Partial<CartProduct> = {}) =>
  ({ ID, Count, RealCount, Free: false, FullPrice: 100, ...fields }) as CartProduct;
const cart = (...Content: CartProduct[]): Cart => ({ Content });
const gift = { Free: true };
const unpriced = { FullPrice: 0 };

test.each<[string, Cart | undefined, Cart, [string, number, number][]]>([
  ['a first line', undefined, cart(line('A', 2)), [['A', 2, 2]]],
  ['one more of a line', cart(line('A', 2)), cart(line('A', 3)), [['A', 1, 1]]],
  ['one less of a line', cart(line('A', 3)), cart(line('A', 2)), [['A', -1, -1]]],
  ['units of which some were added by an offer', cart(line('A')), cart(line('A', 3, 2)), [['A', 2, 1]]],
  ['units that only an offer added', cart(line('A', 2, 1)), cart(line('A', 3, 1)), []],
  [
    'a removed line',
    cart(line('A'), line('B'), line('C', 2)),
    cart(line('A', 5), line('B')),
    [['C', -2, -2]],
  ],
  [
    'an emptied cart',
    cart(line('A'), line('B', 2)),
    cart(),
    [
      ['A', -1, -1],
      ['B', -2, -2],
    ],
  ],
  ['one line for another', cart(line('A')), cart(line('B')), [['B', 1, 1]]],
  ['gifts and lines without a price', cart(), cart(line('A', 1, 1, gift), line('B', 1, 1, unpriced)), []],
  ['a gift taken away', cart(line('A'), line('B', 1, 1, gift)), cart(line('A')), []],
])('what changes a cart: %s', (_, previous, next, expected) => {
  const changes = getCartProductsDiff(previous, next);
  expect(changes.map(({ ID, Count, RealCount }) => [ID, Count, RealCount])).toEqual(expected);
});
