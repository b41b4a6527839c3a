import type { QueryParams } from '../encoding';
import { get, getPatiently, postSoon } from '../request';

const addProductPath = '/cart/addProduct';

/** In ms. A guest who has waited for so long wants to know what is going on. */
const CART_WAIT = 30_000;

const change = (path: string, body?: object, params?: QueryParams) => postSoon(path, CART_WAIT, body, params);

/** Reads, and those changes that the server takes in the address. */
const ask = (path: string, params?: QueryParams) => get(path, params, CART_WAIT);

/** The cart and the order as the server holds them for the session. */
export const getClientState = () => ask('/client/state');

export const changeOrderType = (orderType: number) => ask('/cart/orderType', { orderType });

export const addToCart = (product: object) =>
  change(addProductPath, { product }, { availableForRestoration: true });

/** Repeats an add after the guest has said yes to the server's question. */
export const confirmAddToCart = (product: object) =>
  change(addProductPath, { product }, { resend: true, confirmed: true, availableForRestoration: true });

/** A product in halves. */
export const addSlotsToCart = (request: object) =>
  change(addProductPath, request, { availableForRestoration: true });

/** A combo, or a product in quarters. */
export const addCombineToCart = (request: object) => change(addProductPath, request);

/** Line operations name the line by its own id, not by its product's. */
export const updateCartItem = (item: string, count: number) =>
  change('/cart/updateProduct', { changeContent: false }, { item, count });

export const deleteFromCart = (item: string, count: number) =>
  change('/cart/removeProduct', undefined, { item, count });

export const restoreCartProduct = (item: string) =>
  change('/cart/restoreProduct', undefined, { item, confirmed: false });

export const removeAllCartProducts = (onlyUnavailable = false) =>
  ask('/cart/removeCartContent', { onlyUnavailable });

export const sendPromo = (promo: string) => ask('/cart/activePromo', { promo });

export const removePromo = () => ask('/cart/disablePromo');

export const setCallbackState = (callbackState: unknown) => ask('/cart/setCallbackState', { callbackState });

/** Fills the cart with an earlier order. */
export const repeatOrder = (order: string) => ask('/api/json/repeatOrder', { order });

export const getAdditionalProducts = () => getPatiently('/api/json/additional-product');

/** Gifts that come with the order's sum. */
export const getGiftList = () => getPatiently('/api/json/gifts-ranged');

/** Has one variant of an offer applied. */
export const chooseOffer = (categoryID: string, offerID: string) =>
  ask('/cart/chooseOffer', { categoryID, offerID });

/** Switches an offer off, or on again. */
export const cancelOffer = (categoryID: string, isCanceled: boolean) =>
  ask('/cart/cancelOffer', { categoryID, isCanceled });

/** Whether the guest may choose one gift of several. */
export const checkOffersState = () => ask('/api/json/offers-state');

export const fetchMultipleGifts = () => ask('/api/json/gifts-multiple');
