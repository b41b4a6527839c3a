import { globals } from '../../core/globals';
import { money } from '../../core/money';
import { number, text, type UnknownRecord } from '../../core/outsideData';
import { readImage } from '../../core/pictures';
import { cleanString } from '../../core/text';
import { Theme } from '../../theme/Theme';
import { pictureLink } from '../pictureLink';
import type { MenuCategory } from '../types';
import type { MenuSearchItem } from './types';

/** A product that the server has found, as the search screen shows it. */
export function searchRow(
  sent: UnknownRecord,
  searchText: string,
  categories: readonly MenuCategory[],
): MenuSearchItem {
  const name = text(sent.Name);
  const points = number(sent.PriceInPoints) ?? 0;
  const amount = points || number(sent.PriceModified);
  const optionPrice = number(sent.MinimalOptionPrice) ?? 0;
  const from = Theme.dictionary.product.priceFrom.toLowerCase();
  const { sign } = points > 0 ? globals.currency.points : globals.currency.main;
  return {
    id: text(sent.ID),
    name,
    price: amount ? money(amount, sign) : undefined,
    minOptionPrice: optionPrice > 0 ? `${from} ${money(optionPrice, sign)}` : undefined,
    image: pictureLink(readImage(sent.SmallImage)),
    category: getCategoryStringById(text(sent.GroupID), categories),
    description: makeHighlightDescription(searchText, cleanString(sent.Description) ?? ''),
  };
}

/** The name of a category, or of a subgroup after that of its category. */
function getCategoryStringById(groupId: string, categories: readonly MenuCategory[]): string | undefined {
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
export function splitAtMatches(whole: string, searchText: string): readonly string[] {
  if (!searchText) return [whole];
  const literal = searchText.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
  return whole.split(new RegExp(`(${literal})`, 'i'));
}
