import type { OrderAnalyticsData } from '../core/reporting/types';
import type { RootState } from '../store/types';

/** Shown once by the order screen. */
export const averageDelayMessageSelector = (state: RootState): string => state.order.averageDelayMessage;

/** Whether the guest wants a call that confirms the order; null while that is open. */
export const callbackStateSelector = (state: RootState): boolean | null => state.order.callbackState;

/** The server is being told of the guest's answer. */
export const callbackStateChangingSelector = (state: RootState): boolean => state.order.callbackStateChanging;

/** The points that the order will earn; null while they aren't known. */
export const orderPointsAccrualSelector = (state: RootState): number | null => state.order.orderPointsAccrual;

export const lastOrderInfoSelector = (state: RootState): OrderAnalyticsData | undefined =>
  state.order.lastOrderInfo;
