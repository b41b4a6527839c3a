/*
 * Checks the rules for a dish of two halves: which size holds, which pairs can be joined, what
 * they cost together, what is sent to the cart and when a moving column counts its next dish. The
 * helpers build ids from the size's own id, so a dish of one size is not listed in the slots of
 * another.
 */
import type { StoredProduct } from '../../menu/types';
import { passedPosition } from './columns';
import { canBeJoined, getHalvesRequest, getProductInUse, getTotalPrice, type Halves } from './composition';

/**
 * Has no `PriceToPay` unless a case sets it; `canBeJoined` turns down only an exact 0, so such a
 * dish counts as for sale.
 */
const dish = (ID: string, fields: object = {}) => ({ ID, Name: ID, Price: 300, ...fields }) as StoredProduct;
/**
 * Both sides list the same dishes, so the same one twice can fail only because the ids are equal.
 */
const slots = (size: string, ...ids: string[]) =>
  ['left', 'right'].map((side) => ({ ID: `${size}-${side}`, ValidProductsIds: ids }));
/**
 * The option and its product share the id, which lets the cases below name a size by the id of the
 * product.
 */
const size = (ID: string, fields: object = {}) => ({
  ID,
  Product: dish(ID, { Slots: slots(ID, `${ID}-red`, `${ID}-white`, `${ID}-free`), ...fields }),
});
const pizza = dish('PIZZA', { HasOptions: true, Options: [size('small'), size('large')] });

test.each([
  ['chosen', pizza, 'large', 'large'],
  ['until the guest chooses', pizza, undefined, 'small'],
  ['in place of one that has gone', pizza, 'huge', 'small'],
  [
    'that can be had',
    dish('PIZZA', { HasOptions: true, Options: [size('small', { Active: false }), size('large')] }),
    undefined,
    'large',
  ],
  ['none left', dish('PIZZA', { HasOptions: true, Options: [] }), 'small', undefined],
  ['none at all', dish('PIE'), undefined, 'PIE'],
])('the size %s', (_case, product, optionId, expected) =>
  expect(getProductInUse(product, optionId)?.ID).toBe(expected),
);

const red = dish('small-red');
const white = dish('small-white', { PriceToPay: 250 });

test.each<[string, Halves, boolean]>([
  ['two dishes', [red, white], true],
  ['the same one twice', [red, red], false],
  ['one that is not for sale', [red, dish('small-free', { PriceToPay: 0 })], false],
  ['one of another size', [red, dish('large-white')], false],
  ['one alone', [undefined, white], false],
  ['nothing', [undefined, undefined], false],
])('joining %s', (_case, halves, expected) =>
  expect(canBeJoined(size('small').Product, halves)).toBe(expected),
);

// A half without an old price adds its usual one: 400 + 350 = 750. When neither has one, the old
// total is null and not 650.
test.each([
  [{ price: 300, oldPrice: 400 }, { price: 350 }, { price: 650, oldPrice: 750 }],
  [{ price: 300, oldPrice: null }, { price: 350 }, { price: 650, oldPrice: null }],
])('halves for %j and %j', (left, right, expected) =>
  expect(getTotalPrice([left, right])).toMatchObject(expected),
);

test('the restaurant reads the product first, and a missing option as an empty one', () => {
  const { Product } = size('large');
  const halves: Halves = [dish('large-red'), dish('large-white', { OptionID: 'thin' })];
  const dishes = [
    { ID: 'large-left', ProductID: 'large-red', OptionID: '' },
    { ID: 'large-right', ProductID: 'large-white', OptionID: 'thin' },
  ];
  const request = getHalvesRequest(pizza, Product, halves);
  // Compared as a list of entries, because `toEqual` on the object itself would not notice a
  // changed order of keys.
  expect(Object.entries(request)).toEqual([
    ['product', { productID: 'PIZZA', optionID: 'large', count: 1 }],
    ['slots', dishes],
  ]);
  const pie = dish('PIE', { Slots: Product.Slots });
  expect(getHalvesRequest(pie, pie, halves).product).toEqual({ productID: 'PIE', optionID: '', count: 1 });
});

// With items 100 high the limit is about 66.7 points, so 65 stays and 67 moves on. The jump from 2
// to 770 is a way of 5.7 items, which rounds up to 6 after the limit is taken off, and so ends at
// 8.
test.each([
  ['on, not far enough', 0, 65, 0],
  ['on', 0, 67, 1],
  ['back, not far enough', 1, 34, 1],
  ['back', 1, 32, 0],
  ['in one jump', 2, 770, 8],
  ['in one jump back', 8, 210, 2],
])('a column that moves %s', (_case, from, offset, expected) =>
  expect(passedPosition(from, offset, 100)).toBe(expected),
);
