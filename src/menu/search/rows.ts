import { globals } from '../../core/globals';
import { getBeautyPrice } from '../../theme/price';
import type { MenuCategory } from '../types';
import type { MenuSearchItem, MenuSearchResult } from './types';

/** What the server has found, as the search screen shows it. */
export function searchRow(
  found: MenuSearchResult,
  searchText: string,
  categories: readonly MenuCategory[],
): MenuSearchItem {
  const { PriceInPoints, PriceModified, MinimalOptionPrice } = found;
  const { points, main } = globals.currency;
  const sign = PriceInPoints > 0 ? points.sign : main.sign;
  const amount = PriceInPoints || PriceModified;
  return {
    id: found.ID,
    name: found.Name,
    price: amount ? `${getBeautyPrice(amount)} ${sign}` : undefined,
    minOptionPrice: MinimalOptionPrice > 0 ? `от ${MinimalOptionPrice} ${sign}` : undefined,
    image: found.image,
    category: getCategoryStringById(found.GroupID, categories),
    description: makeHighlightDescription(searchText, found.Description),
  };
}

/** The name of a category, or of a subgroup after that of its category. */
export function getCategoryStringById(
  groupId: string,
  categories: readonly MenuCategory[],
): string | undefined {
  for (const { ID, Name, ChildGroups } of categories) {
    if (ID === groupId) return Name;
    const subgroup = ChildGroups.find((group) => group.ID === groupId);
    if (subgroup) return `${Name} | ${subgroup.Name}`;
  }
  return undefined;
}

/** In characters. A shorter description is shown whole. */
const EXCERPT = 50;
const PARTS = new RegExp(`.{1,${EXCERPT}}`, 'g');

/** The first part of the description that holds one of the words. */
export function makeHighlightDescription(searchText: string, description: string): string {
  const parts = description.match(PARTS);
  if (description.length < EXCERPT || !parts) return description;
  const words = searchText.trim().toLowerCase().split(' ');
  const found = parts.findIndex((part) => words.some((word) => part.toLowerCase().includes(word)));
  return `${found > 0 ? '...' : ''}${parts[Math.max(found, 0)]}...`;
}

/** The text cut at what was searched for, which stands at the odd places of the result. */
export function splitAtMatches(text: string, searchText: string): readonly string[] {
  if (!searchText) return [text];
  const literal = searchText.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
  return text.split(new RegExp(`(${literal})`, 'i'));
}
