import type { MenuProduct, Nomenclature } from '../../src/menu/types';
import { type Ask, type Calls, isTrue, lookUp, text } from '../call';
import { advantagesOf, clientState } from '../clientState';
import { groupPicturesOf } from '../data/menu';
import { stickersOf } from '../data/stickers';
import { basePrice, optionRecord, priceInPoints, reduced } from '../prices';
import { fullMenuOf } from '../specials';

const NO_GROUP = /^[0-]*$/;

/** What stands in the menu, without the records that only carry options' prices. */
const dishesOf = (menu: Nomenclature): MenuProduct[] =>
  Object.values(menu.ProductsMap).filter((product) => product.Active && !NO_GROUP.test(product.GroupID));

/** Dishes with the text in their name come before those that only describe it. */
function find({ query, restaurant }: Ask) {
  const menu = fullMenuOf(restaurant.ID);
  const searched = (query.text ?? '').trim().toLowerCase();
  const has = (value: string) => value.toLowerCase().includes(searched);
  const found = dishesOf(menu).filter((dish) => has(dish.Name) || has(dish.Description));
  return [...found.filter((dish) => has(dish.Name)), ...found.filter((dish) => !has(dish.Name))].map(
    (dish) => {
      const optionPrices = (dish.OptionsID ?? []).map((id) => basePrice(optionRecord(menu, id)));
      return {
        ID: dish.ID,
        Name: dish.Name,
        Description: dish.Description,
        PriceInPoints: priceInPoints(dish),
        PriceModified: basePrice(dish),
        MinimalOptionPrice: optionPrices.length > 0 ? Math.min(...optionPrices) : 0,
        SmallImage: dish.SmallImageURL ?? dish.NormalImageURL,
        GroupID: dish.GroupID,
      };
    },
  );
}

/** What the guest's cart makes of the prices of a category, or of the dishes named. */
function modifiedPrices({ body, restaurant, session }: Ask) {
  const menu = fullMenuOf(restaurant.ID);
  const { percent } = advantagesOf(restaurant, session);
  const group = lookUp(menu.GroupsMap, text(body.groupId));
  const groups = group ? [group.ID, ...group.ChildGroupsID] : [];
  const named = Object.values(body.productsIds ?? []).map(text);
  const asked = Object.values(menu.ProductsMap).filter(
    (product) => groups.includes(product.GroupID) || named.includes(product.ID),
  );
  const records = asked.flatMap((product) => [
    product,
    ...(isTrue(body.includeOptions) ? (product.OptionsID ?? []).map((id) => menu.ProductsMap[id]) : []),
  ]);
  const prices = records.flatMap((record) =>
    record && basePrice(record) > 0 ? [[record.ID, reduced(basePrice(record), percent)] as const] : [],
  );
  return {
    HasAnyPriceModifier: percent > 0,
    VersionHash: clientState(restaurant, session).Hash,
    ProductIdToModifiedPrice: percent > 0 ? Object.fromEntries(prices) : {},
  };
}

export const menuCalls: Calls = {
  'GET /api/json/lightnomenclature': ({ restaurant }) => fullMenuOf(restaurant.ID),
  'GET /api/json/menu/groups': ({ restaurant }) => groupPicturesOf(restaurant.ID),
  'GET /api/json/menu/find': find,
  'POST /api/json/modifiedPrices': modifiedPrices,
  'GET /api/json/productStickers': ({ restaurant }) => stickersOf(restaurant.ID),
  'GET /api/json/favorites': ({ session }) => [...session.favorites],
  'POST /api/json/favorites': ({ query, session }) => {
    if (query.ProductID) session.favorites.add(query.ProductID);
    return true;
  },
  'DELETE /api/json/favorites': ({ query, session }) => {
    session.favorites.delete(query.ProductID ?? '');
    return true;
  },
};
