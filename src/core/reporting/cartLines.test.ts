/*
 * Checks the text by which analytics distinguish variants of one product, and the whole item
 * around it.
 */
import { mapCartProductToAnalytics, type ReportedLine } from './cartLines';

// The last case names an option that exists only as an inherited property of every plain object;
// it must not count as one.
test.each<[string, Partial<ReportedLine>]>([
  ['', {}],
  ['Large 30 cm [Cheese, Bacon]', { OptionID: 'L', Modifiers: [named('Cheese'), named('Bacon')] }],
  ['Small [Cheese]', { OptionID: 'S', Modifiers: [named('Cheese')] }],
  ['{ Cola, Fries }', { Slots: [named('Cola'), named('Fries')] }],
  ['Small { Cola }', { OptionID: 'S', Slots: [named('Cola')] }],
  ['', { OptionID: 'constructor' }],
])('analytics tell variants of a product apart: "%s"', (expected, fields) => {
  // The empty description must leave no stray space after "Small".
  const Options = { L: { Name: 'Large', Description: '30 cm' }, S: { Name: 'Small', Description: '' } };
  const Product = { ID: 'P', GroupID: 'G', Options };
  const pizza = { Name: 'Пицца', Count: 2, Product, Modifiers: [], ...fields };
  expect(mapCartProductToAnalytics([pizza])).toEqual([
    { item_name: 'Пицца', item_id: 'P', quantity: 2, price: 0, item_variant: expected, item_list_id: 'G' },
  ]);
});

function named(Name: string) {
  return { Name };
}
