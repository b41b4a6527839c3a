import { byId } from '../byId';
import type { Sticker } from '../stickers/Sticker';
import type { StickerMap } from '../stickers/types';
import type { StoredProduct } from '../types';
import type { FilterItem, GroupFilters } from './types';

/** What the tags of ingredients hold, wherever in the tag it stands. */
const INGREDIENT = 'f_';

/** One filter for each tag that a product carries, in the order in which the products bring them. */
export function filtersOfProducts(
  products: readonly StoredProduct[],
  stickers: StickerMap,
  serviceTags: readonly string[],
): GroupFilters {
  const labels = new Map<string, string>();
  for (const { Tags = {} } of products) {
    for (const [tag, label] of Object.entries(Tags)) {
      if (!labels.has(tag) && !serviceTags.includes(tag)) labels.set(tag, label);
    }
  }
  const tags = [...labels].map(([value, label]): FilterItem => ({ value, label }));
  return {
    stickers: tags.flatMap(({ value }) => byId(stickers, value) ?? []),
    filters: tags.filter(({ value }) => value.includes(INGREDIENT)),
  };
}

/** The products that carry everything chosen. */
export function filterProducts(
  products: readonly StoredProduct[],
  stickers: readonly Sticker[],
  filters: readonly FilterItem[],
): readonly StoredProduct[] {
  const chosen = [...stickers.map((sticker) => sticker.getTagId()), ...filters.map(({ value }) => value)];
  if (chosen.length === 0) return products;
  return products.filter(({ Tags = {} }) => chosen.every((tag) => Object.hasOwn(Tags, tag)));
}
