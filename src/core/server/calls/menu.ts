import { globals } from '../../globals';
import { LONGEST_WAIT } from '../answerInTime';
import { formText } from '../encoding';
import { del, get, getPatiently, manualPost, post } from '../request';

export const getMenu = () => getPatiently('/api/json/lightnomenclature');

export const getNomenclatureGroups = () => getPatiently('/api/json/menu/groups');

export const menuSearch = (text: string) => get('/api/json/menu/find', { text });

export const fetchStickers = () => getPatiently('/api/json/productStickers');

/**
 * Discounts that run for a limited time.
 * @param ask the restaurant's load, which needs an answer, is patient
 */
export const getDiscountTime = (ask = get) => ask('/api/json/discountTime');

/** Asked for again and again. Devices send few requests at a time, and the cart's would wait behind those that hang. */
const MODIFIED_PRICES = '/api/json/modifiedPrices';

const forRestaurant = (fields: object) => ({ ...fields, restaurantId: globals.api.restaurant });

export const getMenuDiscount = (fields: object) =>
  post(MODIFIED_PRICES, forRestaurant(fields), {}, LONGEST_WAIT);

/** Prices of single products. The server takes a list of them only when its first key has no index. */
export const getProductMenuDiscount = (fields: object) =>
  manualPost(MODIFIED_PRICES, formText(forRestaurant(fields)).replace('%5B0%5D', '%5B%5D'), LONGEST_WAIT);

export const getFavoritesMenuDiscount = getProductMenuDiscount;

export const getFavorites = () => get('/api/json/favorites');

export const addToFavorites = (productId: string) =>
  post('/api/json/favorites', undefined, { ProductID: productId });

export const deleteFromFavorites = (productId: string) =>
  del('/api/json/favorites', { ProductID: productId });
