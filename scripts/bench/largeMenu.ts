import { menuOf } from '../../demo/data/menu';
import { restaurants } from '../../demo/data/restaurants';
import type { MenuConstructor, Nomenclature } from '../../src/menu/types';

/** Dishes of the largest category, or a few more. */
export const LARGEST_CATEGORY = 300;
const MODIFIERS = 5000;
/** What a guest chooses from in one constructor, or a few more. */
export const PARTS = 60;
/** What a guest chooses each half of a pizza from. */
export const HALVES = 60;

const GUID = /[0-9a-f]{8}(?=-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12})/g;
const NONE = '00000000';

/** The same dishes once more, under ids of their own, in the same groups. */
function copyOf(menu: Nomenclature, copy: number): Nomenclature {
  const kept = new Set([NONE, ...Object.keys(menu.GroupsMap).map((id) => id.slice(0, NONE.length))]);
  const text = JSON.stringify(menu).replace(GUID, (start) =>
    kept.has(start) ? start : ((Number.parseInt(start, 16) ^ copy) >>> 0).toString(16).padStart(8, '0'),
  );
  return JSON.parse(text);
}

/** Offers every modifier in as many variants, with the settings that servers send beside them. */
function withVariants(menu: Nomenclature, variants: number): Nomenclature {
  const names = Array.from({ length: variants }, (_, variant) => (id: string) => `${id}-${variant}`);
  const each = (ids: readonly string[]) => names.flatMap((name) => ids.map(name));
  return {
    ...menu,
    ModifiersMap: Object.fromEntries(
      names.flatMap((name) =>
        Object.values(menu.ModifiersMap).map((one) => [name(one.ID), { ...one, ID: name(one.ID) }]),
      ),
    ),
    ProductsMap: Object.fromEntries(
      Object.entries(menu.ProductsMap).map(([id, product]) => {
        const ModifiersID = each(product.ModifiersID);
        const ModifiersSettings = ModifiersID.map((ID) => ({ ID, Name: '', ValueMax: 5 }));
        return [id, { ...product, ModifiersID, ModifiersSettings }];
      }),
    ),
  };
}

/** Offers each part in as many variants as it takes to have enough of them. */
function withParts(builder: MenuConstructor): MenuConstructor {
  const own = builder.Categories.flatMap(({ Modifiers }) => Modifiers).length;
  const names = Array.from(
    { length: Math.ceil(PARTS / own) },
    (_, variant) =>
      (id = '') =>
        `${id}-${variant}`,
  );
  return {
    ...builder,
    Categories: builder.Categories.map((category) => ({
      ...category,
      Modifiers: names.flatMap((name) =>
        category.Modifiers.map((part) => ({ ...part, ModifierID: name(part.ModifierID) })),
      ),
    })),
  };
}

/** Offers the halves of all pizzas for each of them, as far as they are wanted. */
function withHalves(products: Nomenclature['ProductsMap']): Nomenclature['ProductsMap'] {
  const inHalves = Object.values(products).filter(({ TypeOfCombine }) => TypeOfCombine === 'Half');
  const ids = inHalves.flatMap(({ Slots = [] }) => Slots[0]?.ValidProductsIds ?? []);
  const ValidProductsIds = [...new Set(ids)].slice(0, HALVES);
  const offering = inHalves.map((product) => {
    const Slots = product.Slots?.map((slot) => ({ ...slot, ValidProductsIds }));
    return [product.ID, { ...product, Slots }];
  });
  return { ...products, ...Object.fromEntries(offering) };
}

/** The menu of a large chain: the demo menu's categories, each with its dishes many times over. */
export function largeMenu(): Nomenclature {
  const [restaurant] = restaurants;
  const menu = menuOf(restaurant?.ID ?? '');
  const dishesIn = (id: string): number => {
    const { ChildGroupsID = [], ChildProductsID = [] } = menu.GroupsMap[id] ?? {};
    return ChildProductsID.length + ChildGroupsID.reduce((sum, child) => sum + dishesIn(child), 0);
  };
  const categories = menu.GroupsMap[menu.RootGroupID]?.ChildGroupsID ?? [];
  const copies = Math.ceil(LARGEST_CATEGORY / Math.max(...categories.map(dishesIn)));
  const variants = Math.round(MODIFIERS / copies / Object.keys(menu.ModifiersMap).length);

  const parts = Array.from({ length: copies }, (_, copy) => withVariants(copyOf(menu, copy), variants));
  const groups = Object.values(menu.GroupsMap).map((group) => {
    const ChildProductsID = parts.flatMap((part) => part.GroupsMap[group.ID]?.ChildProductsID ?? []);
    return [group.ID, { ...group, ChildProductsID }];
  });
  return {
    GroupsMap: Object.fromEntries(groups),
    ProductsMap: withHalves(Object.assign({}, ...parts.map((part) => part.ProductsMap))),
    ModifiersMap: Object.assign({}, ...parts.map((part) => part.ModifiersMap)),
    ConstructorsMap: Object.fromEntries(
      parts.flatMap((part) =>
        Object.entries(part.ConstructorsMap).map(([id, builder]) => [id, withParts(builder)]),
      ),
    ),
    RootGroupID: menu.RootGroupID,
  };
}
