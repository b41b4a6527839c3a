import type { QueryParams } from '../encoding';
import { get, post } from '../request';

const addProductPath = '/cart/addProduct';

/** In ms. Late answers count, but devices send few requests at a time: those that hang would hold up the others. */
const LATEST = 30_000;

export const change = (path: string, body?: object, params?: QueryParams) => post(path, body, params, LATEST);

/** For changes that the server takes in the address. */
export const changeByAddress = (path: string, params?: QueryParams) => get(path, params, LATEST);

/** The cart and the order as the server holds them for the session. */
export const getClientState = () => get('/client/state', undefined, LATEST);

export const changeOrderType = (orderType: number) => changeByAddress('/cart/orderType', { orderType });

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
  changeByAddress('/cart/removeCartContent', { onlyUnavailable });

export const sendPromo = (promo: string) => changeByAddress('/cart/activePromo', { promo });

export const removePromo = () => changeByAddress('/cart/disablePromo');

export const setCallbackState = (callbackState: unknown) =>
  changeByAddress('/cart/setCallbackState', { callbackState });

/** Fills the cart with an earlier order. */
export const repeatOrder = (order: string) => changeByAddress('/api/json/repeatOrder', { order });

export const getAdditionalProducts = () => get('/api/json/additional-product');

/**
 * Gifts that come with the order's sum.
 * @param ask the restaurant's load, which needs an answer, is patient
 */
export const getGiftList = (ask = get) => ask('/api/json/gifts-ranged');

/** Has one variant of an offer applied. */
export const chooseOffer = (categoryID: string, offerID: string) =>
  changeByAddress('/cart/chooseOffer', { categoryID, offerID });

/** Switches an offer off, or on again. */
export const cancelOffer = (categoryID: string, isCanceled: boolean) =>
  changeByAddress('/cart/cancelOffer', { categoryID, isCanceled });

/** Whether the guest may choose one gift of several. */
export const checkOffersState = () => get('/api/json/offers-state');

export const fetchMultipleGifts = () => get('/api/json/gifts-multiple');
