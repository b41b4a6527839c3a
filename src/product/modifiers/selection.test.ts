/*
 * Tests how the offer is grouped, when a selection is valid, and what remains of it after the menu
 * has changed. The cases share one dish whose modifiers each take a different way through
 * `getAllModifiers`, and selections are written as plain objects of counts that `chosen` turns
 * into nested maps.
 */
import type { StoredModifier, StoredProduct } from '../../menu/types';
import { productForTest } from '../productForTest';
import {
  getAllModifiers,
  isProductValidWithModifiersSettings,
  keepOffered,
  type ModifierSelection,
  mapModifiersToObject,
  UNGROUPED_MODIFIERS,
} from './selection';

const modifier = (ID: string, GroupID: string | undefined, Price = 10): StoredModifier => ({
  ID,
  Name: ID,
  Price,
  GroupID,
  SortedWeight: 0,
  ValueMin: 0,
  ValueMax: 2,
  ValueDefault: 0,
});

/**
 * 'lost' and 'ham' name groups that `groups` doesn't have, 'loose' names none, and 'without onion'
 * belongs to a removable ingredient. `fields` comes last, so a test can replace any of this.
 */
const dish = (fields: Partial<StoredProduct> = {}): StoredProduct => ({
  ...productForTest('dish', {}),
  Modifiers: [
    modifier('lost', 'unknown'),
    modifier('feta', 'cheese'),
    modifier('without onion', 'cheese'),
    modifier('loose', undefined),
    modifier('ham', 'constructor'),
    modifier('brie', 'cheese'),
  ],
  RemovableIngredients: [{ Title: 'onion', Delimiter: '', ModifierId: 'without onion' }],
  ModifierGroups: [{ Id: 'cheese', ValueMin: 1, ValueMax: 3 }],
  ...fields,
});

const groups = { cheese: { ID: 'cheese', Name: 'Сыр' } };

/**
 * The price of 1 differs from the menu's 10 on purpose: it shows whether a price was taken over or
 * renewed.
 */
const chosen = (counts: Record<string, Record<string, number>>): ModifierSelection =>
  new Map(
    Object.entries(counts).map(([category, modifiers]) => [
      category,
      new Map(Object.entries(modifiers).map(([id, count]) => [id, { count, price: 1 }])),
    ]),
  );

// 'lost' opens the ungrouped category before 'feta' opens 'cheese', and 'ham' joins it later
// without moving it. 'loose' is left out because it has no group at all.
test('categories come in the order of their first modifiers; what can be struck out is not offered', () => {
  const categories = [...getAllModifiers(dish(), groups).values()];
  expect(categories.map(({ id, min, max, modifiers }) => [id, min, max, [...modifiers.keys()]])).toEqual([
    [UNGROUPED_MODIFIERS, 0, 0, ['lost', 'ham']],
    ['cheese', 1, 3, ['feta', 'brie']],
  ]);
});

// 'other' isn't among the dish's groups, so its units count towards the total alone. In the last
// case 1 + 1 = 2 exceeds the maximum of 1, though 'cheese' has what it needs.
test.each<[string, Partial<StoredProduct>, Record<string, Record<string, number>>, boolean]>([
  ['nothing of a group that needs one', {}, { other: { ham: 1 } }, false],
  ['one of that group', {}, { cheese: { feta: 1 } }, true],
  ['one put in and taken out', {}, { cheese: { feta: 0 } }, false],
  ['too few in all', { MinCountModifiers: 3 }, { cheese: { feta: 1 }, other: { ham: 1 } }, false],
  ['enough over two groups', { MinCountModifiers: 2 }, { cheese: { feta: 1 }, other: { ham: 1 } }, true],
  ['too many in all', { MaxCountModifiers: 1 }, { cheese: { feta: 1 }, other: { ham: 1 } }, false],
])('%s', (_name, fields, counts, isValid) => {
  expect(isProductValidWithModifiersSettings(dish(fields), chosen(counts))).toBe(isValid);
});

// 'gone' and the whole of 'closed' aren't offered, so `keepOffered` drops their modifiers. 'brie'
// passes it with a count of 0 and falls out in `mapModifiersToObject`.
test('after the menu has been read again, what has gone drops out and the rest has its new price', () => {
  const selection = chosen({ cheese: { feta: 2, gone: 1, brie: 0 }, closed: { ham: 1 } });
  const offered = keepOffered(selection, getAllModifiers(dish(), groups));
  expect(mapModifiersToObject(offered)).toEqual({ feta: { id: 'feta', count: 2, price: 10 } });
});
