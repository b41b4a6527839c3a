import { menuOf } from '../../demo/data/menu';
import { restaurants } from '../../demo/data/restaurants';
import type { Nomenclature } from '../../src/menu/types';

const DISHES = 2000;
const MODIFIERS = 5000;

const GUID = /[0-9a-f]{8}(?=-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12})/g;

/** The same records under ids of their own, but for the root group and the id that means none. */
function copyOf(menu: Nomenclature, copy: number): Nomenclature {
  const kept = ['00000000', menu.RootGroupID.slice(0, 8)];
  const text = JSON.stringify(menu).replace(GUID, (start) =>
    kept.includes(start) ? start : ((Number.parseInt(start, 16) ^ copy) >>> 0).toString(16).padStart(8, '0'),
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

/** The menu of a large chain, made of the demo menu many times over. */
export function largeMenu(): Nomenclature {
  const [restaurant] = restaurants;
  const menu = menuOf(restaurant?.ID ?? '');
  const dishes = Object.values(menu.GroupsMap).flatMap((group) => group.ChildProductsID).length;
  const copies = Math.ceil(DISHES / dishes);
  const variants = Math.ceil(MODIFIERS / copies / Object.keys(menu.ModifiersMap).length);
  const parts = Array.from({ length: copies }, (_, copy) => withVariants(copyOf(menu, copy), variants));
  return {
    GroupsMap: Object.assign({}, ...parts.map((part) => part.GroupsMap)),
    ProductsMap: Object.assign({}, ...parts.map((part) => part.ProductsMap)),
    ModifiersMap: Object.assign({}, ...parts.map((part) => part.ModifiersMap)),
    ConstructorsMap: Object.assign({}, ...parts.map((part) => part.ConstructorsMap)),
    RootGroupID: menu.RootGroupID,
  };
}
