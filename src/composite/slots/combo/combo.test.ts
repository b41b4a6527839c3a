import { productForTest } from '../../../product/productForTest';
import { getComboPrice, preselect } from './combo';

const dish = (id: string, fields = {}) => productForTest(id, { Name: id, Active: true, ...fields });
const menu = {
  a: dish('a', { PriceToPay: 10.1 }),
  b: dish('b', { PriceToPay: 20.2 }),
  c: dish('c', { PriceToPay: 0 }),
  sold: dish('sold', { InStopList: true }),
  absent: dish('absent', { DisabledOnTerminal: true }),
  hidden: dish('hidden', { Active: false }),
};
const slots = (...lists: readonly string[][]) =>
  lists.map((ValidProductsIds, at) => ({ ID: `s${at}`, Name: '', IsRequired: true, ValidProductsIds }));

test.each([
  ['each dish once', slots(['a', 'b'], ['a', 'b'], ['a']), ['a', 'b', null]],
  ["none that can't be had", slots(['sold', 'absent', 'hidden', 'gone', 'c']), ['c']],
  ['nothing in a large set', slots(['a'], ['b'], ['c'], ['a']), []],
])('preselected: %s', (_name, given, expected) => {
  expect(preselect(given, menu)).toEqual(expected);
});

test.each([
  [
    'a combo without a price to pay costs its price',
    { PriceToPay: 0, Price: 500 },
    {},
    [undefined],
    500,
    500,
  ],
  ['the discounted price', { PriceToPay: 399, Price: 399 }, { group: { combo: 359 } }, [menu.c], 359, 359],
  [
    'each dish adds its own, twice for two slots',
    { PriceToPay: 100 },
    {},
    [menu.a, menu.b, menu.b],
    100,
    150.5,
  ],
])('%s', (_name, fields, priceModified, choices, combo, total) => {
  const product = { ...dish('combo', fields), priceModifiedGroupId: 'group' };
  expect(getComboPrice(product, choices, priceModified)).toMatchObject({ combo, total });
});
