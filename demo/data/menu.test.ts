/** @jest-environment node */
import { existsSync } from 'node:fs';
import path from 'node:path';
import type { MenuProduct } from '../../src/menu/types';
import { priceInPoints } from '../prices';
import { restaurantInfoOf } from './geography';
import { groupPicturesOf, menuOf } from './menu';
import { promotionsOf } from './promotions';
import { restaurants } from './restaurants';
import { stickersOf } from './stickers';
import { storiesAt } from './stories';

const NONE = '00000000-0000-0000-0000-000000000000';

/** Every file that a record names, however deep. */
function filesIn(value: unknown): string[] {
  if (typeof value === 'string') return value.startsWith('/upload/') ? value.split('\n') : [];
  return typeof value === 'object' && value !== null ? Object.values(value).flatMap(filesIn) : [];
}

const isMissing = (file: string): boolean => !existsSync(path.join(__dirname, '..', file));

describe.each(restaurants)('$Name', ({ ID }) => {
  const menu = menuOf(ID);
  const { GroupsMap, ProductsMap, ModifiersMap, ConstructorsMap, RootGroupID } = menu;
  const products = Object.values(ProductsMap);
  const groups = Object.values(GroupsMap);
  const listed = groups.flatMap((group) => group.ChildProductsID);

  test('every id leads to a record', () => {
    const missing = [
      ...groups.flatMap((group) => group.ChildGroupsID).filter((id) => !GroupsMap[id]),
      ...[RootGroupID, ...products.map((product) => product.GroupID)].filter(
        (id) => id !== NONE && !GroupsMap[id],
      ),
      ...[
        ...listed,
        ...products.flatMap((product) => [
          ...(product.OptionsID ?? []),
          ...(product.Slots ?? []).flatMap((slot) => slot.ValidProductsIds),
          ...Object.entries(product.IngredientsIDsWithOptionID ?? {}).flat(),
        ]),
        ...Object.keys(ConstructorsMap),
      ].filter((id) => id !== NONE && !ProductsMap[id]),
      ...[
        ...products.flatMap((product) => [
          ...product.ModifiersID,
          ...(product.RemovableIngredients ?? []).map((ingredient) => ingredient.ModifierId),
        ]),
        ...Object.values(ConstructorsMap).flatMap((record) =>
          record.Categories.flatMap((category) => category.Modifiers.map((part) => part.ModifierID)),
        ),
      ].filter((id) => id && !ModifiersMap[id]),
    ];
    expect(missing).toEqual([]);
    expect(new Set(listed).size).toBe(listed.length);
  });

  test('every picture is there, and no two dishes share one', () => {
    const records = [
      menu,
      groupPicturesOf(ID),
      promotionsOf(ID),
      stickersOf(ID),
      restaurantInfoOf(ID),
      storiesAt(''),
    ];
    expect(filesIn(records).filter(isMissing)).toEqual([]);
    expect(new Set(listed.map((id) => ProductsMap[id]?.NormalImageURL.Path)).size).toBe(listed.length);
  });

  test('every dish has a price and limits that can be met', () => {
    const price = (product: MenuProduct | undefined) => product?.PriceToPay ?? 0;
    const isPriced = (product: MenuProduct) =>
      price(product) > 0 ||
      priceInPoints(product) > 0 ||
      (product.OptionsID ?? []).some((id) => price(ProductsMap[id]) > 0) ||
      (product.Slots?.every((slot) => slot.ValidProductsIds.some((id) => price(ProductsMap[id]) > 0)) ??
        false);
    const dishes = listed.flatMap((id) => ProductsMap[id] ?? []);
    expect(dishes.filter((dish) => !isPriced(dish)).map((dish) => dish.Name)).toEqual([]);

    const most = (group: string, dish: MenuProduct) =>
      dish.ModifiersID.map((id) => ModifiersMap[id])
        .filter((modifier) => modifier?.GroupID === group)
        .reduce((sum, modifier) => sum + (modifier?.ValueMax ?? 0), 0);
    const wrong = [
      ...dishes.filter(
        (dish) =>
          (dish.MaxCountModifiers > 0 && dish.MinCountModifiers > dish.MaxCountModifiers) ||
          (dish.ModifierGroups ?? []).some(
            ({ Id, ValueMin, ValueMax }) =>
              ValueMin > most(Id, dish) ||
              (ValueMax > 0 && (ValueMin > ValueMax || ValueMax > most(Id, dish))),
          ),
      ),
      ...Object.values(ConstructorsMap).flatMap((record) =>
        record.Categories.filter(({ IngredientsMin, IngredientsMax, Modifiers }) => {
          const offered = Modifiers.reduce((sum, part) => sum + (part.ModifierCountMax ?? Infinity), 0);
          return IngredientsMin > offered || (IngredientsMax > 0 && IngredientsMin > IngredientsMax);
        }),
      ),
    ];
    expect(wrong.map((record) => record.Name)).toEqual([]);
  });
});
