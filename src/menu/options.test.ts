import { AppConfigService } from '../core/AppConfigService';
import { GUID_EMPTY } from '../core/globals';
import { getProductMeasureString } from './measures';
import { getProductModifiers, isRemoveModifier } from './modifiers';
import {
  getDefaultOption,
  getGiftProduct,
  getOptionNameById,
  getOptionsRelated,
  getProductOptionById,
  isProductInStock,
} from './options';
import type {
  MenuModifier,
  PricedRecord,
  StoredConstructorOption,
  StoredOption,
  StoredProduct,
} from './types';

const options = (...texts: string[]) => ({
  Options: texts.map((text, index): StoredOption => {
    const [Name = '', Description = ''] = text.split('/');
    const ID = String(index);
    return { ID, Name, Description, Active: true, IsDefault: false, Product: { ID, Name, Price: 1 } };
  }),
});

test('options are a choice of name and description when every name has two or three descriptions', () => {
  const groups = getOptionsRelated(options('Small/thin', 'Small/thick', 'Large/thin', 'Large/thick'));
  expect(groups).toMatchObject([
    {
      name: 'Small',
      sort: 1,
      descriptions: [
        { name: 'thin', sort: 1 },
        { name: 'thick', sort: 3 },
      ],
    },
    {
      name: 'Large',
      sort: 3,
      descriptions: [
        { name: 'thin', sort: 3 },
        { name: 'thick', sort: 15 },
      ],
    },
  ]);
});

test.each([
  [options('Pizza/25', 'Pizza/30', 'Pizza/40', 'Pizza/50'), null],
  [options('Pizza/25', 'Pizza/30', 'Calzone/30'), null],
  [options(), false],
  [{}, false],
])('otherwise they are not: %j', (product, expected) => {
  expect(getOptionsRelated(product)).toBe(expected);
});

const option = (ID: string, record: Partial<PricedRecord> = {}, IsDefault = false): StoredOption => ({
  ID,
  Name: ID,
  Description: '',
  IsDefault,
  Product: { ID, Name: ID, Price: 1, ...record },
});
const soldOut = { InStopList: true };

test.each([
  ['the preselected one', [option('A'), option('B', {}, true)], 'B'],
  ['the first, when that is sold out', [option('A'), option('B', soldOut, true)], 'A'],
  ['the next one, when both are', [option('A', soldOut, true), option('B', soldOut), option('C')], 'C'],
  ['the first, when nothing is left', [option('A', soldOut), option('B', soldOut, true)], 'A'],
  ['the first that can be had', [option('OFF', { Active: false }, true), option('A')], 'A'],
  ['none without options', [], undefined],
])('the option chosen at first: %s', (_, Options, expected) => {
  expect(getDefaultOption({ Options })?.ID).toBe(expected);
});

test('the option chosen at first for a constructor is one that it offers', () => {
  const offered = [{ ID: 'B', Product: { ID: 'B' } }] as StoredConstructorOption[];
  const chosen = (...Options: StoredOption[]) =>
    getDefaultOption({ Options: offered, Product: { Options } })?.ID;
  expect(chosen(option('A'), option('B'))).toBe('B');
  expect(chosen(option('A'), option('B'), option('C', {}, true))).toBe('C');
});

test('a dish none of whose options can be had has no options at all', () => {
  const away = option('AWAY', { DisabledOnTerminal: true });
  expect(getProductOptionById({ Options: [away] }, 'AWAY')).toBeNull();
  expect(getProductOptionById({ Options: [away, option('A')] }, 'AWAY')).toBe(away);
});

test.each<[string, Partial<PricedRecord>, string | undefined, boolean]>([
  ['a dish without options', {}, undefined, true],
  ['a sold-out dish', soldOut, undefined, false],
  ['the usual option', { Options: [option('A', soldOut), option('B')] }, undefined, true],
  ['the chosen option', { Options: [option('A', soldOut), option('B')] }, 'A', false],
  ['only sold-out options', { Options: [option('A', soldOut)] }, undefined, false],
  [
    'options that the terminal lacks',
    { Options: [option('A', { DisabledOnTerminal: true })] },
    undefined,
    false,
  ],
])('what can be had: %s', (_, record, optionId, expected) => {
  expect(isProductInStock({ ID: 'DISH', Name: '', Price: 1, ...record }, optionId)).toBe(expected);
});

test.each([
  ['A', 'Small 25 cm'],
  ['B', 'thin'],
  ['constructor', null],
  [GUID_EMPTY, null],
])('the name of option %s', (id, expected) => {
  const options = { A: { Name: 'Small', Description: '25 cm' }, B: { Name: '', Description: 'thin' } };
  expect(getOptionNameById(id, options)).toBe(expected);
});

test('a gift is a product or an option of one', () => {
  const large = option('LARGE');
  const products = { TEA: { ID: 'TEA' }, PIZZA: { Options: [large] } } as unknown as Record<
    string,
    StoredProduct
  >;
  expect(getGiftProduct(products, { GiftProductID: 'TEA', GiftBaseProductID: GUID_EMPTY })).toBe(
    products.TEA,
  );
  expect(getGiftProduct(products, { GiftProductID: 'LARGE', GiftBaseProductID: 'PIZZA' })).toBe(large);
  expect(getGiftProduct(products, { GiftProductID: 'LARGE', GiftBaseProductID: 'GONE' })).toBeNull();
});

test('modifiers are those of the option, then those of the dish, as the terminal has them', () => {
  const modifiers = (...ids: string[]) =>
    ids.map((ID) => ({ ID, DisabledOnTerminal: ID === 'AWAY' }) as MenuModifier);
  const large = option('LARGE', { HasModifiers: true, Modifiers: modifiers('L') });
  const dish = { HasModifiers: true, Modifiers: modifiers('M', 'AWAY'), Options: [large, option('SMALL')] };
  const offered = (optionId?: string) => getProductModifiers(dish, optionId).map(({ ID }) => ID);
  expect([offered(), offered('SMALL'), offered('LARGE')]).toEqual([['M'], ['M'], ['L', 'M']]);
});

test('a modifier that takes something away is told by its name, where the restaurant wants that', () => {
  const config = AppConfigService.getInstance();
  const names = ['Без лука', 'Убрать: лук', 'Лук', undefined];
  expect(names.map(isRemoveModifier)).toEqual([false, false, false, false]);
  config.disableConstructorModifiersRemoveStyle = true;
  expect(names.map(isRemoveModifier)).toEqual([true, true, false, false]);
  config.disableConstructorModifiersRemoveStyle = false;
});

test.each([
  [{ Quantity: 2, Measure: 3, Weight: 350 }, '2 шт'],
  [{ Quantity: 0, Weight: 350 }, '350 г'],
  [{}, ''],
])('how much it is: %j', (product, expected) => {
  expect(getProductMeasureString(product)).toBe(expected);
});
