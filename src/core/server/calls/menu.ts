import { globals } from '../../globals';
import { LONGEST_WAIT } from '../answerInTime';
import { formText } from '../encoding';
import { del, get, getSoon, manualPost, post, postSoon } from '../request';

export const getMenu = () => get('/api/json/lightnomenclature');

export const getNomenclatureGroups = () => get('/api/json/menu/groups');

export const menuSearch = (text: string) => getSoon('/api/json/menu/find', LONGEST_WAIT, { text });

export const fetchStickers = () => get('/api/json/productStickers');

/**
 * Discounts that run for a limited time.
 * @param timeout in ms, for guests who come to it again and again
 */
export const getDiscountTime = (timeout?: number) => getSoon('/api/json/discountTime', timeout);

/** Asked for again and again. Devices send few requests at a time, and the cart's would wait behind those that hang. */
const MODIFIED_PRICES = '/api/json/modifiedPrices';

const forRestaurant = (fields: object) => ({ ...fields, restaurantId: globals.api.restaurant });

export const getMenuDiscount = (fields: object) =>
  postSoon(MODIFIED_PRICES, LONGEST_WAIT, forRestaurant(fields));

/** Prices of single products. The server takes a list of them only when its first key has no index. */
export const getProductMenuDiscount = (fields: object) =>
  manualPost(MODIFIED_PRICES, formText(forRestaurant(fields)).replace('%5B0%5D', '%5B%5D'), LONGEST_WAIT);

export const getFavoritesMenuDiscount = getProductMenuDiscount;

export const getFavorites = () => get('/api/json/favorites');

export const addToFavorites = (productId: string) =>
  post('/api/json/favorites', undefined, { ProductID: productId });

export const deleteFromFavorites = (productId: string) =>
  del('/api/json/favorites', { ProductID: productId });
