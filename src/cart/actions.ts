import type { AppAction } from '../store/types';

export type CartAction = { type: 'ADD_PRODUCT_TO_CART_BY_ID'; payload: string };

/** Has the price of the delivery to the chosen address worked out again. */
export const updateDeliveryPrice = (): AppAction => ({ type: 'UPDATE_DELIVERY_PRICE' });
