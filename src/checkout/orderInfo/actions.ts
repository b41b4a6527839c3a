import type { AppAction } from '../../store/types';

export type OrderInfoAction = { type: 'CHANGE_ORDER_INFO_BUTTON_LOADER_STATE'; payload: boolean };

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
