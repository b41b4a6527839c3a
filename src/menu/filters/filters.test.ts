import { storeWith } from '../../app/storeWith';
import { groupFiltersSelector } from '../selectors';
import { Sticker } from '../stickers/Sticker';
import type { MenuCategory, StoredProduct } from '../types';
import { removeFilterByValue, resetAllFilters, toggleStickerFilter, toggleTagFilter } from './actions';
import { filterProducts } from './filtering';

const sticker = (name: string) =>
  new Sticker({
    id: name,
    title: `Title of ${name}`,
    weight: 0,
    isShowImage: true,
    image: { Path: '' },
    tag: { name, id: '', title: '', parentId: '' },
  });
const product = (ID: string, ...tags: string[]) =>
  ({ ID, Tags: Object.fromEntries(tags.map((tag) => [tag, `${tag} of ${ID}`])) }) as StoredProduct;

const products = [
  product('A', 'plain', 'f_garlic', 'min_version'),
  product('B', 'spicy', 'f_garlic', 'new_f_x', 'hide_from_mobile_app'),
  { ID: 'C' } as StoredProduct,
];
const stickers = { spicy: sticker('spicy'), min_version: sticker('min_version') };

test('a category is filtered by the stickers and ingredients of its dishes', () => {
  const data = {
    categories: [{ ID: 'CAT', ChildProducts: products, ChildGroups: [] } as unknown as MenuCategory],
  };
  const filters = (loaded: typeof stickers | null) =>
    groupFiltersSelector(storeWith({ data, stickers: { stickers: loaded } }).getState(), 'CAT');
  expect(filters(stickers)).toEqual({
    stickers: [stickers.spicy],
    filters: [
      { value: 'f_garlic', label: 'f_garlic of A' },
      { value: 'new_f_x', label: 'new_f_x of B' },
    ],
  });
  expect(filters(null)).toEqual({ stickers: [], filters: [] });
});

test.each([
  [[], [], 'ABC'],
  [[], ['f_garlic'], 'AB'],
  [['spicy'], ['f_garlic'], 'B'],
  [[], ['f_garlic', 'plain', 'new_f_x'], ''],
  [[], ['constructor'], ''],
])('dishes that carry %j and %j', (chosenStickers, tags, expected) => {
  const filters = tags.map((value) => ({ value, label: '' }));
  const left = filterProducts(products, chosenStickers.map(sticker), filters);
  expect(left.map(({ ID }) => ID).join('')).toBe(expected);
});

test('filters that are chosen for the whole menu', () => {
  const store = storeWith({});
  const chosen = () => store.getState().menuFilters;
  const initial = chosen();
  const garlic = { value: 'f_garlic', label: 'Garlic' };
  store.dispatch(toggleTagFilter(garlic));
  store.dispatch(toggleStickerFilter(stickers.spicy));
  expect(chosen()).toEqual({
    tags: ['f_garlic'],
    stickers: ['spicy'],
    filterItems: [garlic, { value: 'spicy', label: 'Title of spicy' }],
  });
  store.dispatch(toggleTagFilter(garlic));
  store.dispatch(removeFilterByValue('spicy'));
  expect(chosen()).toEqual(initial);
  store.dispatch(toggleTagFilter(garlic));
  store.dispatch(resetAllFilters());
  expect(chosen()).toEqual(initial);
});
