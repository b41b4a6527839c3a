import { clientStateSelector } from '../../cart/clientState/selectors';
import { logError } from '../../core/logging';
import { lastInTurn } from '../../core/queue';
import { answerOf, expectSuccess } from '../../core/server/answer';
import {
  getFavoritesMenuDiscount,
  getMenuDiscount,
  getProductMenuDiscount,
} from '../../core/server/calls/menu';
import type { AppThunk, RootState } from '../../store/types';
import { byId } from '../byId';
import { readPriceTable } from '../readers/prices';
import { favoriteProductsSelector, favoritesPriceModifiedSelector, productsSelector } from '../selectors';
import type { ById, StoredProduct } from '../types';
import type { PricedProduct } from './actions';
import type { DishPrices, PriceStamp, PricesById } from './types';

/** In ms. Offers come and go by the clock too, so prices hold no longer even when the cart stays as it is. */
const LIFETIME = 60_000;

const isCurrent = ({ versionHash, updateTime }: PriceStamp, cartHash: string | undefined): boolean =>
  updateTime !== undefined && versionHash === cartHash && Date.now() - updateTime < LIFETIME;

/** The prices were for an earlier cart. */
const isOutdated = (state: RootState, { versionHash }: PriceStamp): boolean =>
  versionHash !== clientStateSelector(state).Hash;

/**
 * Answers may overtake each other: one for an earlier cart doesn't take the place of the prices for this one.
 * @param table the prices in the store
 * @param cartHash the cart when the question was asked. The server may have known of a later one already.
 */
function isOvertaken(
  state: RootState,
  table: PriceStamp | undefined,
  answer: PriceStamp,
  cartHash: string | undefined,
): boolean {
  const hasCartChanged = isOutdated(state, { versionHash: cartHash });
  return hasCartChanged && isOutdated(state, answer) && table !== undefined && !isOutdated(state, table);
}

/** Asks for the prices of a category, unless those in the store hold for this cart. */
export const fetchGroupPrices =
  (groupId: string, cartHash: string | undefined): AppThunk =>
  async (dispatch, getState) => {
    const table = byId(getState().menuDiscount.priceModified, groupId);
    if (table && isCurrent(table, cartHash)) return;
    try {
      const response = await getMenuDiscount({
        groupId,
        detailed: true,
        includeSubgroups: true,
        includeOptions: true,
      });
      const groupModifiedPrices = readPriceTable(expectSuccess(response));
      if (!groupModifiedPrices) throw new Error('no prices in the answer');
      const known = byId(getState().menuDiscount.priceModified, groupId);
      if (isOvertaken(getState(), known, groupModifiedPrices, cartHash)) return;
      dispatch({ type: 'SET_GROUP_MENU_DISCOUNT', payload: { groupId, groupModifiedPrices } });
    } catch {
      dispatch(dropOutdated([groupId]));
    }
  };

/** Prices that can't be asked for again: those that were for this cart stay. The others would promise what has ended. */
const dropOutdated =
  (groupIds: readonly string[]): AppThunk<void> =>
  (dispatch, getState) => {
    const outdated = groupIds.filter((id) => {
      const table = byId(getState().menuDiscount.priceModified, id);
      return table && isOutdated(getState(), table);
    });
    if (outdated.length > 0) dispatch({ type: 'DROP_MENU_DISCOUNTS', payload: outdated });
  };

/** Asks for the prices of modifiers and slot products within the product. */
export const fetchProductPrices =
  ({ ID, HasModifiers, Slots }: PricedProduct): AppThunk =>
  async (dispatch, getState) => {
    const cartHash = clientStateSelector(getState()).Hash;
    const known = () => byId(getState().menuDiscount.productsPriceModified, ID);
    try {
      const response = await getProductMenuDiscount({
        productsIds: [ID],
        detailed: true,
        includeModifiers: HasModifiers || undefined,
        includeCombineDetails: Slots?.length ? true : undefined,
      });
      const table = readPriceTable(response && answerOf(response));
      if (isOvertaken(getState(), known(), table ?? {}, cartHash)) return;
      dispatch({ type: 'SET_PRODUCT_MENU_DISCOUNT', payload: { [ID]: table } });
    } catch {
      const table = known();
      if (table && isOutdated(getState(), table)) {
        dispatch({ type: 'SET_PRODUCT_MENU_DISCOUNT', payload: { [ID]: undefined } });
      }
    }
  };

/** Asks for the prices of all favourites, unless those in the store hold for this cart. */
export const fetchFavoritesPrices = (): AppThunk => async (dispatch, getState) => {
  const ids = favoriteProductsSelector(getState());
  const { versionHash, updateTime } = favoritesPriceModifiedSelector(getState());
  const isKnown = versionHash && isCurrent({ versionHash, updateTime }, clientStateSelector(getState()).Hash);
  if (ids.length === 0 || isKnown) return;
  const answer = await dispatch(requestDishPrices(ids));
  if (answer) dispatch({ type: 'SET_FAVORITES_MENU_DISCOUNT', ...answer });
};

const inTurn = lastInTurn();

/** Asks for the prices of dishes that are shown apart from their groups. */
export const fetchDishPrices =
  (ids: readonly string[]): AppThunk<void> =>
  (dispatch) =>
    inTurn(async () => {
      const answer = ids.length > 0 && (await dispatch(requestDishPrices(ids)));
      if (answer) dispatch({ type: 'SET_DISHES_MENU_DISCOUNT', ...answer });
    });

const requestDishPrices =
  (productsIds: readonly string[]): AppThunk<Promise<(PriceStamp & { payload: DishPrices }) | undefined>> =>
  async (dispatch, getState) => {
    const cartHash = clientStateSelector(getState()).Hash;
    try {
      const response = await getFavoritesMenuDiscount({ detailed: true, includeOptions: true, productsIds });
      const table = response && readPriceTable(expectSuccess(response));
      if (!table) throw new Error('no prices in the answer');
      const { prices, ...stamp } = table;
      const dishes = Object.entries(pricesByGroup(productsIds, productsSelector(getState()), prices));
      const known = getState().menuDiscount.priceModified;
      const wanted = dishes.filter(([id]) => !isOvertaken(getState(), byId(known, id), stamp, cartHash));
      return { payload: Object.fromEntries(wanted), ...stamp };
    } catch (error) {
      logError('response', error);
      dispatch(dropOutdated(Object.keys(pricesByGroup(productsIds, productsSelector(getState()), {}))));
    }
  };

/** Puts each product's prices, and those of its options, under the group where the price engine looks for them. */
function pricesByGroup(
  ids: readonly string[],
  products: ById<StoredProduct>,
  prices: PricesById,
): DishPrices {
  const groups: Record<string, Record<string, number | undefined>> = Object.create(null);
  for (const id of ids) {
    const product = byId(products, id);
    const groupId = product?.priceModifiedGroupId;
    if (!product || !groupId) continue;
    groups[groupId] ??= {};
    for (const priced of [...(product.OptionsID ?? []), id]) groups[groupId][priced] = byId(prices, priced);
  }
  return groups;
}
