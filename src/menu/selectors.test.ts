import { storeWith } from '../app/storeWith';
import { AppConfigService } from '../core/AppConfigService';
import {
  categoriesSelector,
  getProductIngredientsDetails,
  groupFiltersSelector,
  groupProductsSelector,
  groupSelector,
  productSelector,
  stockDetailsSelector,
} from './selectors';
import type { MenuCategory, StoredConstructor, StoredGroup, StoredProduct } from './types';

const config = AppConfigService.getInstance();
afterEach(() => {
  config.hideSubgroupAll = undefined;
});

const product = (ID: string, rest: Partial<StoredProduct> = {}) =>
  ({ ID, Name: ID, Description: '', Price: 0, NormalImageURL: { Path: '' }, ...rest }) as StoredProduct;
const group = (ID: string, ChildProducts: StoredProduct[], rest: Partial<StoredGroup> = {}) =>
  ({ ID, Name: ID, ChildProducts, ChildGroups: [], Constructors: [], ...rest }) as unknown as MenuCategory;

const [soup, own, tea] = [product('SOUP'), product('OWN'), product('TEA')];
const constructors = { BIG: { ID: 'BIG', IsBig: true } as StoredConstructor };
const subgroups = [group('TEAS', [tea]), group('BUILD', [own], { Constructors: [constructors.BIG] })];
const categories = [
  group('CAT', [soup, tea, own], { ChildGroups: subgroups, MenuSpecialText: 'Hot' }),
  group('AWAY', [], { DisabledOnTerminal: true }),
  group('PLAIN', [soup]),
];
const { getState } = storeWith({ data: { categories, products: { SOUP: soup }, constructors } });

test('groups and products by id', () => {
  const state = getState();
  expect(categoriesSelector(state).map(({ ID }) => ID)).toEqual(['CAT', 'PLAIN']);
  expect([groupSelector(state, 'AWAY'), groupSelector(state, 'CAT', 'GONE')]).toEqual([null, categories[0]]);
  expect(groupSelector(state, 'CAT', 'TEAS')).toBe(subgroups[0]);
  expect(['SOUP', 'BIG', 'constructor', ''].map((id) => productSelector(state, id))).toEqual([
    soup,
    constructors.BIG,
    undefined,
    undefined,
  ]);
});

test('a hidden product is none, unless it is sold for points', () => {
  const [hidden, gift] = [product('OLD', { Active: false }), product('GIFT', { Active: false })];
  const constructors = { OLD: { ID: 'OLD' } as StoredConstructor };
  const state = storeWith({
    data: {
      products: { OLD: hidden, GIFT: gift },
      constructors,
      presents: ['GIFT'],
    },
  }).getState();
  expect(['OLD', 'GIFT'].map((id) => productSelector(state, id))).toEqual([undefined, gift]);
});

test('a category has a tab for everything and one for each subgroup', () => {
  const tabs = () =>
    groupProductsSelector(getState(), 'CAT').map(({ group: { title }, products }) => [
      title,
      products.map(({ ID }) => ID).join(' '),
    ]);
  // A subgroup that is one constructor opens from its tab only.
  const expected = [
    ['Все', 'SOUP TEA'],
    ['TEAS', 'TEA'],
    ['BUILD', 'OWN'],
  ];
  expect(tabs()).toEqual(expected);
  expect(categories[0]?.ChildProducts).toHaveLength(3);
  expect(groupProductsSelector(getState(), 'CAT')[2]?.group).toMatchObject({
    parentGroupID: 'CAT',
    isConstructor: true,
    isBigConstructor: true,
  });

  config.hideSubgroupAll = true;
  expect(tabs()).toEqual(expected.slice(1));
  expect(groupProductsSelector(getState(), 'PLAIN')).toHaveLength(1);
  expect(groupProductsSelector(getState(), 'GONE')).toEqual([]);
});

test('an action that has nothing to do with the menu changes no answer', () => {
  const combo = product('SET', { Price: 1, IngredientsIDsWithOptionID: { SOUP: '' } });
  const store = storeWith({
    data: { categories, products: { SOUP: soup, SET: combo } },
    stickers: { stickers: {} },
  });
  const answers = () =>
    [
      categoriesSelector,
      () => groupProductsSelector(store.getState(), 'CAT'),
      () => groupFiltersSelector(store.getState(), 'CAT'),
      () => getProductIngredientsDetails(store.getState(), 'SET'),
    ].map((selector) => selector(store.getState()));
  const before = answers();
  store.dispatch({ type: 'CHANGE_GET_FAVORITE_PRODUCTS_LOADING', payload: true });
  expect(answers().map((answer, index) => answer === before[index])).toEqual(before.map(() => true));
});

test.each([
  [200, 150, { totalSum: 250, economy: 50 }],
  [260, 150, {}],
  [200, 0, {}],
  [108.21, 8.21, {}],
])('a combo at %d of a soup at %d and a tea at 100', (Price, soupPrice, expected) => {
  const none = '00000000-0000-0000-0000-000000000000';
  const products = {
    SET: product('SET', { Price, IngredientsIDsWithOptionID: { SOUP: none, TEA: 'LARGE', GONE: none } }),
    SOUP: product('SOUP', { Price: soupPrice, Weight: 300 }),
    TEA: product('TEA', { Price: 40 }),
    LARGE: product('Large tea', { Price: 100, Quantity: 0.5, Measure: 2 }),
  };
  const details = getProductIngredientsDetails(storeWith({ data: { products } }).getState(), 'SET');
  expect(details).toEqual({ items: expect.anything(), productPrice: Price, ...expected });
  expect(details?.items).toMatchObject([
    { name: 'SOUP', detailsName: 'SOUP', weight: '300 г', price: soupPrice },
    { name: 'TEA', detailsName: 'Large tea', weight: '0.5 л', price: 100, product: products.TEA },
  ]);
});

test('promotions stand by weight', () => {
  const actions = [
    { ID: 'B', Weight: 2 },
    { ID: 'A', Weight: 1 },
  ] as never[];
  const state = storeWith({ data: { actions } }).getState();
  expect([stockDetailsSelector(state, 'B'), stockDetailsSelector(state, 'GONE')]).toEqual([actions[0], null]);
});
