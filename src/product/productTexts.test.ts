/*
 * Checks the texts for a product's quantity and its nutrition. The quantity cases differ in which
 * record supplies the number: the chosen option, the cheapest one or the product itself.
 */
import type { PricedRecord, StoredOption } from '../menu/types';
import { macrosOf } from './ProductMacros';
import { quantityText } from './QuantityRow';

describe('the quantity', () => {
  const option = (ID: string, Price: number, fields: Partial<PricedRecord>): StoredOption => ({
    ID,
    Name: ID,
    Description: '',
    IsDefault: false,
    Product: { ID, Name: ID, Price, ...fields },
  });
  const large = option('large', 500, { Weight: 600 });
  // Cheaper than large, 300 against 500, but listed after it, so 'от 2 шт' shows that price
  // decides and not order.
  const small = option('small', 300, { Quantity: 2, Measure: 3 });
  // Its own weight of 100 differs from both options' quantities, so '100 г' can come from nowhere
  // else.
  const pizza: PricedRecord = {
    ID: 'pizza',
    Name: 'Pizza',
    Price: 0,
    Weight: 100,
    HasOptions: true,
    Options: [large, small],
  };

  test.each<[string, PricedRecord, StoredOption | undefined, string]>([
    ['is that of the cheapest option', pizza, undefined, 'от 2 шт'],
    ['is that of the chosen option', pizza, large, '600 г'],
    ['stays the own one where the product says so', { ...pizza, ShowProductInfo: 0 }, large, '100 г'],
    [
      'stays the own one when no option has any',
      { ...pizza, Options: [option('bare', 1, {})] },
      undefined,
      '100 г',
    ],
    ['is missing', { ID: 'tea', Name: 'Tea', Price: 1 }, undefined, ''],
  ])('%s', (_, product, active, text) => {
    expect(quantityText(product, active)).toBe(text);
  });
});

// Amounts come as proteins, fats, carbohydrates and then energy. 12.34 keeps one decimal as 12.3,
// while 19.96 becomes 20. A zero is shown beside other known amounts, but zero energy empties the
// whole list.
test.each([
  [
    { EnergyAmount: 249.5, ProteinsAmount: 12.34, FatAmount: 19.96, CarbohydrateAmount: 20.5 },
    ['12.3 г', '20 г', '21 г', '250 кк'],
  ],
  [
    { EnergyAmount: 20, ProteinsAmount: 0, FatAmount: 0, CarbohydrateAmount: 5 },
    ['0 г', '0 г', '5 г', '20 кк'],
  ],
  [{ EnergyAmount: 0, ProteinsAmount: 5 }, []],
  [{ EnergyAmount: 20, ProteinsAmount: 0 }, []],
])('nutrition of %j', (product, amounts) => {
  expect(macrosOf(product).map(({ amount }) => amount)).toEqual(amounts);
});
