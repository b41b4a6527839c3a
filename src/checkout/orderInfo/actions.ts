import type { CartProduct } from '../../cart/types';
import type { AppAction } from '../../store/types';

export type OrderInfoAction =
  | { type: 'CHANGE_ORDER_INFO_BUTTON_LOADER_STATE'; payload: boolean }
  | { type: 'SET_ORDER_PRODUCTS'; payload: readonly CartProduct[] }
  | { type: 'GET_ORDER_STATUS_START'; orderId: string }
  /** The number is "0" until the order has one. */
  | { type: 'GET_ORDER_STATUS_SUCCESS'; status?: number; orderNumber?: string };

/** While the loader shows, the guest can't leave the screen of the finished order. */
export const changeOrderInfoLoader = (payload: boolean): AppAction => ({
  type: 'CHANGE_ORDER_INFO_BUTTON_LOADER_STATE',
  payload,
});

/** The guest goes on to the order with these lines of the cart. */
export const setOrderProducts = (payload: readonly CartProduct[]): AppAction => ({
  type: 'SET_ORDER_PRODUCTS',
  payload,
});

export const resetOrderInfo = (): AppAction => ({ type: 'RESET_ORDER_INFO' });

declare module '../../store/types' {
  interface FeatureActions {
    orderInfo: OrderInfoAction;
  }
}
