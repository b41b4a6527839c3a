import type { AppAction } from '../../store/types';

export type OrderInfoAction =
  | { type: 'CHANGE_ORDER_INFO_BUTTON_LOADER_STATE'; payload: boolean }
  | { type: 'GET_ORDER_STATUS_START'; orderId: string }
  /** The number is "0" until the order has one. */
  | { type: 'GET_ORDER_STATUS_SUCCESS'; status?: number; orderNumber?: string };

/** While the loader shows, the guest can't leave the screen of the finished order. */
export const changeOrderInfoLoader = (payload: boolean): AppAction => ({
  type: 'CHANGE_ORDER_INFO_BUTTON_LOADER_STATE',
  payload,
});

export const resetOrderInfo = (): AppAction => ({ type: 'RESET_ORDER_INFO' });

declare module '../../store/types' {
  interface FeatureActions {
    orderInfo: OrderInfoAction;
  }
}
