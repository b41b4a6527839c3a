/*
 * Serves the menu, its pictures and stickers, the search, the guest's favorites and the prices
 * lowered for the current cart. Handlers read the restaurant's menu from the demo's stock at the
 * time of the call. Search results carry base prices; the discount is sent separately by
 * modifiedPrices as a map from id to new price. Favorites live in the session, so they need no
 * signed-in guest.
 */
import type { MenuModifier, MenuProduct, Nomenclature } from '../../src/menu/types';
import { type Ask, type Calls, isTrue, lookUp, text } from '../call';
import { advantagesOf, clientState } from '../clientState';
import { groupPicturesOf } from '../data/menu';
import { stickersOf } from '../data/stickers';
import { isListed } from '../kitchen';
import { basePrice, optionRecord, percentWithin, priceInPoints, reduced } from '../prices';

const dishesOf = (menu: Nomenclature): MenuProduct[] =>
  Object.values(menu.ProductsMap).filter((product) => isListed(menu, product.ID));

/** Dishes with the text in their name come before those that only describe it. */
function find({ demo, query, restaurant }: Ask) {
  const menu = demo.stock.menuOf(restaurant.ID);
  // An empty search text is contained in any name, so it finds all listed dishes.
  const searched = (query.text ?? '').trim().toLowerCase();
  const has = (value: string) => value.toLowerCase().includes(searched);
  const found = dishesOf(menu).filter((dish) => has(dish.Name) || has(dish.Description));
  // The two filters split the found dishes by name, so none comes twice, and within each part the
  // order of the menu stays.
  return [...found.filter((dish) => has(dish.Name)), ...found.filter((dish) => !has(dish.Name))].map(
    (dish) => {
      // The least of these is the MinimalOptionPrice. A dish without options gets 0, since
      // Math.min of nothing would be Infinity.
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

/** The new prices by id. What costs nothing can't cost less. */
const lowered = (records: readonly (MenuProduct | MenuModifier | undefined)[], percent: number) =>
  records.flatMap((record) =>
    record && percent > 0 && basePrice(record) > 0
      ? [[record.ID, reduced(basePrice(record), percent)] as const]
      : [],
  );

/** What the guest's cart makes of the prices of a category, or of the dishes named. */
function modifiedPrices(ask: Ask) {
  const { body, demo, restaurant } = ask;
  const menu = demo.stock.menuOf(restaurant.ID);
  const { percent } = advantagesOf(ask);
  const group = lookUp(menu.GroupsMap, text(body.groupId));
  // Goes one level down: the group and its direct children, not their children. An unknown group
  // id gives no groups, and then just the named dishes count.
  const groups = group ? [group.ID, ...group.ChildGroupsID] : [];
  const named = Object.values(body.productsIds ?? []).map(text);
  // One pass over the menu with either condition, so a dish both named and in the group is taken
  // once.
  const asked = Object.values(menu.ProductsMap).filter(
    (product) => groups.includes(product.GroupID) || named.includes(product.ID),
  );
  // These lookups may give undefined for an id that the menu lacks; lowered skips such records.
  const optionsOf = ({ OptionsID = [] }: MenuProduct) => OptionsID.map((id) => menu.ProductsMap[id]);
  const extrasOf = ({ ModifiersID }: MenuProduct) => ModifiersID.map((id) => menu.ModifiersMap[id]);
  const choicesOf = ({ Slots = [] }: MenuProduct) =>
    Slots.flatMap((slot) => slot.ValidProductsIds).map((id) => menu.ProductsMap[id]);
  const prices = asked.flatMap((product) => {
    // The dish and its options take the cart's percent, while extras and the choices of a combo
    // take the percent that holds inside this dish, which may differ.
    const within = percentWithin(menu, { productId: product.ID }, percent);
    return [
      ...lowered([product, ...(isTrue(body.includeOptions) ? optionsOf(product) : [])], percent),
      ...lowered(isTrue(body.includeModifiers) ? extrasOf(product) : [], within),
      ...lowered(isTrue(body.includeCombineDetails) ? choicesOf(product) : [], within),
    ];
  });
  // An id met under several dishes is kept once, with the price worked out last. Records whose
  // price doesn't change are absent, so the map can be empty although HasAnyPriceModifier is true.
  return {
    HasAnyPriceModifier: percent > 0,
    VersionHash: clientState(ask).Hash,
    ProductIdToModifiedPrice: Object.fromEntries(prices),
  };
}

export const menuCalls: Calls = {
  'GET /api/json/lightnomenclature': ({ demo, restaurant }) => demo.stock.menuOf(restaurant.ID),
  'GET /api/json/menu/groups': ({ restaurant }) => groupPicturesOf(restaurant.ID),
  'GET /api/json/menu/find': find,
  'POST /api/json/modifiedPrices': modifiedPrices,
  'GET /api/json/productStickers': ({ restaurant }) => stickersOf(restaurant.ID),
  'GET /api/json/favorites': ({ session }) => [...session.favorites],
  'POST /api/json/favorites': ({ query, session }) => {
    // A call without a ProductID adds nothing and still answers true.
    if (query.ProductID) session.favorites.add(query.ProductID);
    return true;
  },
  'DELETE /api/json/favorites': ({ query, session }) => {
    session.favorites.delete(query.ProductID ?? '');
    return true;
  },
};
