import type { CartProduct } from '../cart/types';
import {
  getCartProductPrice,
  getCheapestProductOption,
  getModifierPriceWithPriceModified,
  getProductAddedValue,
  getProductPrice,
  getSlotPrice,
  type ModifierSelection,
  type ProductPrice,
} from './prices';
import type { PricedRecord, StoredOption } from './types';

const points = (amount: number) => ({ PriceInPoints: { 2: amount } });

const record = (ID: string, Price: number, rest: Partial<PricedRecord> = {}): PricedRecord => ({
  ID,
  Name: ID,
  Price,
  priceModifiedGroupId: 'GROUP',
  ...rest,
});
const option = (ID: string, Price: number, rest: Partial<PricedRecord> = {}): StoredOption => ({
  ID,
  Name: ID,
  Description: '',
  IsDefault: false,
  Product: record(ID, Price, rest),
});
const sizes = (Price: number, ...Options: StoredOption[]) => record('DISH', Price, { Options });
const chosen = (...modifiers: [id: string, price: number, count?: number][]): ModifierSelection =>
  Object.fromEntries(modifiers.map(([id, price, count = 1]) => [id, { id, price, count }]));

const soup = record('SOUP', 200);
const pizza = sizes(0, option('LARGE', 300), option('SMALL', 250));
const extras: [string, number][] = [
  ['CHEAPER', 30],
  ['USUAL', 50],
];

interface Choice {
  discounts?: Record<string, number>;
  option?: string;
  modifiers?: ModifierSelection;
  modifierPrices?: Record<string, number>;
}

test.each<[string, PricedRecord, Choice, Partial<ProductPrice>]>([
  ['a plain dish', soup, {}, { price: 200 }],
  ['what is paid goes before the nominal price', record('SOUP', 200, { PriceToPay: 0 }), {}, { price: 0 }],
  ['at a discount', soup, { discounts: { SOUP: 150 } }, { price: 150, oldPrice: 200 }],
  ['for nothing', soup, { discounts: { SOUP: 0 } }, { price: 0, oldPrice: 200 }],
  ['an empty choice is one', soup, { discounts: { SOUP: 150 }, modifiers: {} }, { price: 150 }],
  ['the cheapest size', pizza, {}, { price: 250, isPriceFrom: true }],
  [
    'the cheapest size at a discount',
    pizza,
    { discounts: { SMALL: 200 } },
    { price: 200, oldPrice: 250, isPriceFrom: true },
  ],
  ['a discount on another size', pizza, { discounts: { LARGE: 90 } }, { price: 250, isPriceFrom: true }],
  ['a size adds to the dish', sizes(50, ...(pizza.Options ?? [])), {}, { price: 300, isPriceFrom: true }],
  [
    'a size at a discount and a modifier twice',
    pizza,
    { option: 'LARGE', discounts: { LARGE: 270 }, modifiers: chosen(['CHEESE', 40, 2]) },
    { price: 350, oldPrice: 380 },
  ],
  [
    'modifiers at a discount',
    record('DISH', 100),
    { modifiers: chosen(...extras), modifierPrices: { CHEAPER: 20 } },
    { price: 170, oldPrice: 180 },
  ],
  [
    'the same in the other order',
    record('DISH', 100),
    { modifiers: chosen(...[...extras].reverse()), modifierPrices: { CHEAPER: 20 } },
    { price: 170, oldPrice: 180 },
  ],
  [
    'points know no discount',
    record('DISH', 500, points(120)),
    { discounts: { DISH: 1 } },
    { price: 120, currency: 'Б' },
  ],
  [
    'points of the cheapest size',
    sizes(0, option('LARGE', 0, points(90)), option('SMALL', 0, points(70))),
    {},
    { price: 70, currency: 'Б', isPriceFrom: true },
  ],
  [
    'a constructor before anything is chosen',
    record('OWN', 0, { Constructor: { MinPrice: 390 } as PricedRecord['Constructor'] }),
    { modifiers: {} },
    { price: 390, isPriceFrom: true },
  ],
])('%s', (_, product, { discounts = {}, option, modifiers, modifierPrices }, expected) => {
  expect(getProductPrice({ GROUP: discounts }, product, option, modifiers, modifierPrices)).toEqual({
    isPriceFrom: false,
    oldPrice: null,
    currency: '₽',
    ...expected,
  });
});

test('an option that the dish does not offer has no price', () => {
  expect(() => getProductPrice({}, pizza, 'HUGE')).toThrow('option selected, but not found in product');
  expect(() => getProductPrice({}, soup, 'LARGE')).toThrow('option selected, but not found in product');
});

test('the cheapest option is one that can be had', () => {
  const off = { Active: false };
  const dish = sizes(
    0,
    option('OFF', 10, off),
    option('FAR', 20, { DisabledOnTerminal: true }),
    option('A', 30),
  );
  expect(getCheapestProductOption(dish)?.ID).toBe('A');
  expect(getCheapestProductOption(sizes(0, option('OFF', 10, off)))).toBeNull();
});

test.each([
  [40, 30, { price: 30, oldPrice: 40 }],
  [40, 0, { price: 40 }],
  [40, 50, { price: 40 }],
  [0, 30, { price: 0 }],
])('a modifier for %d at %d', (Price, modified, expected) => {
  expect(getModifierPriceWithPriceModified({ ID: 'M', Price }, { M: modified })).toEqual(expected);
});

test.each([
  ['is added to the whole', 300, undefined, { price: 400, oldPrice: null }],
  ['replaces nothing when it is free: it is not for sale', 0, undefined, { price: 0, oldPrice: null }],
  ['at a discount', 300, 250, { price: 350, oldPrice: 400 }],
  ['that became dearer', 300, 320, { price: 420, oldPrice: null }],
])('a half %s', (_, price, modified, expected) => {
  const prices = modified === undefined ? undefined : { HALF: modified };
  expect(getSlotPrice({}, record('WHOLE', 100), record('HALF', price), prices)).toMatchObject(expected);
});

test.each([
  [0, 300, 0, { amount: 300, points: true }],
  [450, 300, 0, { amount: 450, points: false }],
  [450, 300, 50, { amount: 350, points: true }],
])('a cart line for %d money, %d points and %d for its option', (money, product, option, expected) => {
  const line = {
    Price: { WithDiscount: money },
    Product: points(product),
    Option: { Product: points(option) },
  } as unknown as CartProduct;
  expect(getCartProductPrice(line)).toEqual(expected);
});

test('what a slot product adds is written as a price', () => {
  expect([{ PriceToPay: 90 }, { PriceToPay: 0 }, null].map(getProductAddedValue)).toEqual([
    '+90 ₽',
    null,
    null,
  ]);
});
