import { ImageService } from '../../core/ImageService';
import { byId } from '../../menu/byId';
import { unitsIn } from '../../menu/modifiers';
import type { ModifierSelection as PricedModifiers } from '../../menu/prices';
import type { ById, MenuGroup, StoredProduct } from '../../menu/types';

/** Holds the modifiers whose group the menu doesn't know. */
export const UNGROUPED_MODIFIERS = 'UNGROUPED_MODIFIERS';

export interface ModifierEntry {
  id: string;
  name: string;
  /** Without discounts. */
  price: number;
  /** 0: no limit. */
  maxCount: number;
  /** Empty when there is no picture. */
  image: string;
}

/** Modifiers that are offered together, in the order of display. */
export interface ModifierGroupEntry {
  id: string;
  name: string;
  modifiers: ReadonlyMap<string, ModifierEntry>;
  /** Units that the guest must choose here. */
  min: number;
  /** 0: no limit. */
  max: number;
}

type ModifierCounts = ReadonlyMap<string, { count: number; price: number }>;

/** What the guest has added, by category and modifier. A count of 0 may remain. */
export type ModifierSelection = ReadonlyMap<string, ModifierCounts>;

type Limits = Pick<StoredProduct, 'MinCountModifiers' | 'MaxCountModifiers' | 'ModifierGroups'>;

type Offer = Pick<StoredProduct, 'Modifiers' | 'RemovableIngredients' | 'ModifierGroups'>;

/** What can be added to a product. Ingredients that the guest can strike out aren't offered once more. */
export function getAllModifiers(
  product: Offer,
  modifiersGroups: ById<Pick<MenuGroup, 'ID' | 'Name'>>,
): ReadonlyMap<string, ModifierGroupEntry> {
  const removable = new Set(product.RemovableIngredients?.map(({ ModifierId }) => ModifierId));
  const images = ImageService.getInstance();
  const categories = new Map<string, ModifierGroupEntry & { modifiers: Map<string, ModifierEntry> }>();
  for (const { ID: id, GroupID, Image, Name: name, Price: price, ValueMax } of product.Modifiers) {
    if (removable.has(id) || !GroupID) continue;
    const group = byId(modifiersGroups, GroupID);
    const categoryId = group?.ID ?? UNGROUPED_MODIFIERS;
    let category = categories.get(categoryId);
    if (!category) {
      const limits = group && product.ModifierGroups?.find(({ Id }) => Id === group.ID);
      category = {
        id: categoryId,
        name: group?.Name ?? UNGROUPED_MODIFIERS,
        modifiers: new Map(),
        min: limits?.ValueMin ?? 0,
        max: limits?.ValueMax ?? 0,
      };
      categories.set(categoryId, category);
    }
    const image = images.getModifierImageUrl(Image);
    category.modifiers.set(id, { id, name, price, maxCount: ValueMax, image });
  }
  return categories;
}

// What is chosen

export const getProductSelectedModifiersTotalCount = (selection: ModifierSelection): number =>
  [...selection.values()].reduce((sum, modifiers) => sum + unitsIn(modifiers), 0);

export const getProductSelectedModifiersCategoryTotalCount = (
  categoryId: string,
  selection: ModifierSelection,
): number => unitsIn(selection.get(categoryId));

/** The guest has added as much as the product asks for, in all and of each group, and not too much. */
export function isProductValidWithModifiersSettings(product: Limits, selection: ModifierSelection): boolean {
  const { MinCountModifiers: min, MaxCountModifiers: max, ModifierGroups = [] } = product;
  const total = getProductSelectedModifiersTotalCount(selection);
  return (
    total >= min &&
    (!max || total <= max) &&
    ModifierGroups.every(
      ({ Id, ValueMin }) => getProductSelectedModifiersCategoryTotalCount(Id, selection) >= ValueMin,
    )
  );
}

/** Adds units of a modifier, or takes them out. The limits are the caller's business. */
export function updateModifiersState(
  selection: ModifierSelection,
  categoryId: string,
  { id, price }: ModifierEntry,
  step: 1 | -1,
): ModifierSelection {
  const chosen = selection.get(categoryId);
  const count = Math.max((chosen?.get(id)?.count ?? 0) + step, 0);
  return new Map(selection).set(categoryId, new Map(chosen).set(id, { count, price }));
}

/** The menu may have been read again since the guest has chosen: what it doesn't offer any more drops out. */
export const keepOffered = (
  selection: ModifierSelection,
  categories: ReadonlyMap<string, ModifierGroupEntry>,
): ModifierSelection =>
  new Map(
    [...selection].map(([categoryId, chosen]) => {
      const offered = categories.get(categoryId)?.modifiers;
      const kept = [...chosen].flatMap(([id, { count }]) => {
        const price = offered?.get(id)?.price;
        return price === undefined ? [] : [[id, { count, price }] as const];
      });
      return [categoryId, new Map(kept)];
    }),
  );

/** As the price is worked out from it: without categories, and only what has been added. */
export const mapModifiersToObject = (selection: ModifierSelection): PricedModifiers =>
  Object.fromEntries(
    [...selection.values()].flatMap((modifiers) =>
      [...modifiers].flatMap(([id, { count, price }]) => (count > 0 ? [[id, { id, count, price }]] : [])),
    ),
  );
