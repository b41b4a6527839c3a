import { orderTypeSelector } from '../cart/clientState/selectors';
import type { OrderAnalyticsData } from '../core/reporting/types';
import { orderTypes } from '../store/enums';
import { restaurantSettingsSelector } from '../store/selectors';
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

/** Paying to be served first is offered for the order's type. */
export function priorityServiceEnabledSelector(state: RootState): boolean {
  const settings = restaurantSettingsSelector(state);
  const orderType = orderTypeSelector(state);
  if (orderType === orderTypes.delivery) return settings?.PriorityServiceDeliveryEnabled ?? false;
  if (orderType === orderTypes.pickup) return settings?.PriorityServicePickupEnabled ?? false;
  return false;
}

export function priorityServicePriceSelector(state: RootState): number {
  const settings = restaurantSettingsSelector(state);
  const orderType = orderTypeSelector(state);
  if (orderType === orderTypes.delivery) return settings?.PriorityServiceDeliveryPrice ?? 0;
  if (orderType === orderTypes.pickup) return settings?.PriorityServicePickupPrice ?? 0;
  return 0;
}
