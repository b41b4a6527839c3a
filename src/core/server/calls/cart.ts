import { get, getSoon, post } from '../request';

export const addProductPath = '/cart/addProduct';

/** The cart and the order as the server holds them for the session. */
export const getClientState = () => getSoon('/client/state', 30_000);

export const changeOrderType = (orderType: number) => get('/cart/orderType', { orderType });

export const addToCart = (product: object) =>
  post(addProductPath, { product }, { availableForRestoration: true });

/** Repeats an add after the guest has said yes to the server's question. */
export const confirmAddToCart = (product: object) =>
  post(addProductPath, { product }, { resend: true, confirmed: true, availableForRestoration: true });

/** A product in halves. */
export const addSlotsToCart = (request: object) =>
  post(addProductPath, request, { availableForRestoration: true });

/** A combo, or a product in quarters. */
export const addCombineToCart = (request: object) => post(addProductPath, request);

/** Line operations name the line by its own id, not by its product's. */
export const updateCartItem = (item: string, count: number) =>
  post('/cart/updateProduct', { changeContent: false }, { item, count });

export const deleteFromCart = (item: string, count: number) =>
  post('/cart/removeProduct', undefined, { item, count });

export const restoreCartProduct = (item: string) =>
  post('/cart/restoreProduct', undefined, { item, confirmed: false });

export const removeAllCartProducts = (onlyUnavailable = false) =>
  get('/cart/removeCartContent', { onlyUnavailable });

export const sendPromo = (promo: string) => get('/cart/activePromo', { promo });

export const removePromo = () => get('/cart/disablePromo');

export const setCallbackState = (callbackState: unknown) => get('/cart/setCallbackState', { callbackState });

/** Fills the cart with an earlier order. */
export const repeatOrder = (order: string) => get('/api/json/repeatOrder', { order });

export const getAdditionalProducts = () => get('/api/json/additional-product');

/** Gifts that come with the order's sum. */
export const getGiftList = () => get('/api/json/gifts-ranged');

export const checkOffersState = () => get('/api/json/offers-state');

export const fetchMultipleGifts = () => get('/api/json/gifts-multiple');
