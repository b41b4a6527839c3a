import type { AppAction } from '../store/types';
import type { AddToCartParams, CartProductRequest } from './types';

/** What a change has left in the cart. */
export interface CartTotals {
  itemsCount: number;
  totalAmount: number;
}

export type CartAction =
  | { type: 'ADD_PRODUCT_TO_CART_BY_ID'; payload: string }
  | { type: 'ADD_PRODUCT_TO_CART_START'; productId: string; itemName?: string }
  | ({ type: 'ADD_PRODUCT_TO_CART_SUCCESS'; itemName?: string; productOptions: AddToCartParams } & CartTotals)
  | { type: 'ADD_PRODUCT_TO_CART_ERROR'; productId: string; error?: string }
  | { type: 'CONFIRM_ADD_TO_CART_START'; request: CartProductRequest }
  | ({ type: 'CONFIRM_ADD_TO_CART_SUCCESS'; productId: string } & CartTotals)
  | { type: 'CONFIRM_ADD_TO_CART_ERROR'; productId: string; error: unknown }
  | { type: 'REMOVE_PRODUCT_FROM_CART_START'; payload?: unknown }
  | ({
      type: 'REMOVE_PRODUCT_FROM_CART_SUCCESS';
      /** The line's own id. */
      cartProductId: string;
      cartProduct: object;
    } & CartTotals)
  | { type: 'REMOVE_PRODUCT_FROM_CART_ERROR'; payload: string }
  | { type: 'HIDE_CART_MESSAGE'; message: string }
  | { type: 'SET_CART_SCREEN_FOCUS_CHANGED'; payload: boolean }
  | { type: 'POST_PROMO_CODE_SUCCESS'; result?: unknown; promo?: string }
  | { type: 'POST_PROMO_CODE_ERROR'; error: string | Error; promo: string };

/** Adds the product, or opens it when there is something to choose. */
export const addProductToCartById = (payload: string): AppAction => ({
  type: 'ADD_PRODUCT_TO_CART_BY_ID',
  payload,
});

/** Has the price of the delivery to the chosen address worked out again. */
export const updateDeliveryPrice = (): AppAction => ({ type: 'UPDATE_DELIVERY_PRICE' });

/** The guest goes on from the cart to the order. */
export const onBeginCheckout = (): AppAction => ({ type: 'ANALYTICS_BEGIN_CHECKOUT' });

// The cart screen

export const setCartIsFocused = (payload: boolean): AppAction => ({
  type: 'SET_CART_SCREEN_FOCUS_CHANGED',
  payload,
});

/** Puts all messages of the server with this text away. */
export const hideCartMessage = (message: string): AppAction => ({ type: 'HIDE_CART_MESSAGE', message });

export const showAllCartMessages = (): AppAction => ({ type: 'SHOW_ALL_CART_MESSAGES' });

export const removePromoError = (): AppAction => ({ type: 'REMOVE_PROMO_CODE_ERROR' });

/** Forgets how the last promo code went, well or not. */
export const clearPromoPostResult = (): AppAction => ({ type: 'REMOVE_PROMO_POST_RESULT' });

declare module '../store/types' {
  interface FeatureActions {
    cart: CartAction;
  }
}
