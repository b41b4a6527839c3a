import { orderTypeSelector } from '../cart/clientState/selectors';
import type { OrderAnalyticsData } from '../core/reporting/types';
import { orderTypes } from '../store/enums';
import { restaurantIdSelector, restaurantSettingsSelector } from '../store/selectors';
import type { RootState } from '../store/types';
import type { OrderState } from './types';

/** Shown once by the order screen. */
export const averageDelayMessageSelector = (state: RootState): string => state.order.averageDelayMessage;

/** Whether the guest wants a call that confirms the order; null while that is open. */
export const callbackStateSelector = (state: RootState): boolean | null => state.order.callbackState;

/** The server is being told of the guest's answer. */
export const callbackStateChangingSelector = (state: RootState): boolean => state.order.callbackStateChanging;

/** The points that the order will earn; null while they aren't known. */
export const orderPointsAccrualSelector = (state: RootState): number | null => state.order.orderPointsAccrual;

/** Wishes of the payment screen that go into the comment, by their names; null once switched off again. */
export const commentModifiersSelector = (state: RootState): OrderState['commentModifiers'] =>
  state.order.commentModifiers;

/** An order is on its way to the server. */
export const orderLoadingSelector = (state: RootState): boolean => state.order.orderLoading;

/** What the guest has typed about himself and the server hasn't taken. */
export const unsentFormSelector = (state: RootState): OrderState['unsentForm'] => state.order.unsentForm;

/** Changes with the guest and with the restaurant: the orders of the one before aren't to stay on the screen. */
export const whoseOrdersSelector = (state: RootState): string =>
  `${restaurantIdSelector(state)} ${state.cabinet.departures}`;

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
