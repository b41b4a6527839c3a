import { clientStateSelector } from '../../cart/clientState/selectors';
import { logError } from '../../core/logging';
import { asRecord } from '../../core/outsideData';
import { answerOf } from '../../core/server/answer';
import {
  getFavoritesMenuDiscount,
  getMenuDiscount,
  getProductMenuDiscount,
} from '../../core/server/calls/menu';
import type { AppThunk } from '../../store/types';
import { byId } from '../byId';
import { isProductHasActiveOption } from '../options';
import { readPriceTable } from '../readers/prices';
import { favoriteProductsSelector, favoritesPriceModifiedSelector, productsSelector } from '../selectors';
import type { ById, StoredProduct } from '../types';
import type { PricedProduct } from './actions';
import type { PriceModifiedMap, PriceStamp, PricesById } from './types';

/** In ms. Offers come and go by the clock too, so prices hold no longer even when the cart stays as it is. */
const LIFETIME = 60_000;

const isCurrent = ({ versionHash, updateTime }: PriceStamp, cartHash: string | undefined): boolean =>
  updateTime !== undefined && versionHash === cartHash && Date.now() - updateTime < LIFETIME;

/** Asks for the prices of a category, unless those in the store hold for this cart. */
export const fetchGroupPrices =
  (groupId: string, cartHash: string | undefined): AppThunk =>
  async (dispatch, getState) => {
    const stamp = byId(getState().menuDiscount.groupStamps, groupId);
    if (stamp && isCurrent(stamp, cartHash)) return;
    try {
      const response = await getMenuDiscount({
        groupId,
        detailed: true,
        includeSubgroups: true,
        includeOptions: true,
      });
      const groupModifiedPrices = readPriceTable(answerOf(response));
      if (groupModifiedPrices) {
        dispatch({ type: 'SET_GROUP_MENU_DISCOUNT', payload: { groupId, groupModifiedPrices } });
      }
    } catch {
      // The last prices stay. The cart shows the right ones in any case.
    }
  };

/** Asks for the prices of modifiers and slot products within the product. */
export const fetchProductPrices =
  ({ ID, HasModifiers, Slots }: PricedProduct): AppThunk =>
  async (dispatch) => {
    try {
      const response = await getProductMenuDiscount({
        productsIds: [ID],
        detailed: true,
        includeModifiers: HasModifiers || undefined,
        includeCombineDetails: Slots?.length ? true : undefined,
      });
      const payload = { [ID]: readPriceTable(response && answerOf(response)) };
      dispatch({ type: 'SET_PRODUCT_MENU_DISCOUNT', payload });
    } catch {
      // The last prices stay here too.
    }
  };

/** Asks for the prices of all favourites, unless those in the store hold for this cart. */
export const fetchFavoritesPrices = (): AppThunk => async (dispatch, getState) => {
  const productsIds = favoriteProductsSelector(getState());
  const { versionHash, updateTime } = favoritesPriceModifiedSelector(getState());
  const isKnown = versionHash && isCurrent({ versionHash, updateTime }, clientStateSelector(getState()).Hash);
  if (productsIds.length === 0 || isKnown) return;
  try {
    const response = await getFavoritesMenuDiscount({ detailed: true, includeOptions: true, productsIds });
    if (response?.status !== 200 || asRecord(response.data.error).code !== 0) return;
    const table = readPriceTable(answerOf(response));
    if (!table) throw new Error('no prices in the answer');
    const { prices, ...stamp } = table;
    const payload = pricesByGroup(productsIds, productsSelector(getState()), prices);
    dispatch({ type: 'SET_FAVORITES_MENU_DISCOUNT', payload, ...stamp });
  } catch (error) {
    logError('response', error);
  }
};

/** Puts each product's prices, and those of its options, under the group where the price engine looks for them. */
function pricesByGroup(
  ids: readonly string[],
  products: ById<StoredProduct>,
  prices: PricesById,
): PriceModifiedMap {
  const groups: Record<string, Record<string, number>> = Object.create(null);
  for (const id of ids) {
    const product = byId(products, id);
    const groupId = product?.priceModifiedGroupId;
    if (!product || !groupId) continue;
    groups[groupId] ??= {};
    const options = isProductHasActiveOption(product) ? (product.OptionsID ?? []) : [];
    for (const priced of [...options, id]) {
      const price = byId(prices, priced);
      if (price !== undefined) groups[groupId][priced] = price;
    }
  }
  return groups;
}
