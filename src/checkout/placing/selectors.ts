import { restaurantIdSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { orderPlaceSelector } from '../orderData/selectors';
import { isPaidStatus, OrderStatus } from '../orderInfo/orderStatus';
import type { SentOrder } from './types';

/** The order that this restaurant got last. */
export const orderAt = ({ sentOrders }: RootState, restaurant: string): SentOrder | undefined =>
  Object.hasOwn(sentOrders, restaurant) ? sentOrders[restaurant] : undefined;

export const sentOrderSelector = (state: RootState): SentOrder | undefined =>
  orderAt(state, restaurantIdSelector(state));

/** The store with the choices of that order, for what is about it rather than about the next one. */
export const stateOfOrder = (state: RootState): RootState => ({
  ...state,
  ...sentOrderSelector(state)?.sent,
});

/** With an empty cart, an unpaid order is all that the payment screen can be about, unless the guest has emptied it. */
export function isOrderToPaySelector(state: RootState): boolean {
  const { isPaidAtBank, step = 'accepted' } = sentOrderSelector(state) ?? {};
  const isAwaited = !['accepted', 'hidden', 'changed'].includes(step);
  return !state.clientState.Cart?.Content.length && Boolean(isPaidAtBank) && isAwaited;
}

/** The order that the payment screen is about: the next one, or the one that waits there for its payment. */
export const orderToPay = (state: RootState): RootState =>
  isOrderToPaySelector(state) ? stateOfOrder(state) : state;

/** Whoever has changed anything since he sent his order wants another one. */
function isUnchanged(state: RootState): boolean {
  const sent = stateOfOrder(state);
  const wishes = Object.entries(state.order.commentModifiers);
  return (
    choicesOf(sent) === choicesOf(state) &&
    wishes.every(([name, wish]) => (wish ?? '') === (sent.order.commentModifiers[name] ?? ''))
  );
}

/** What guests choose. The server's own part changes by itself, such as the times. */
function choicesOf(state: RootState): string {
  const { Cart, Hash, PriorityService, ServiceFee, StateOrderData, UserOrderedCallback } = state.clientState;
  const dishes = Cart?.Content.map(({ ID, Count }) => [ID, Count]);
  const services = [ServiceFee?.Active, PriorityService?.Active, UserOrderedCallback, Cart?.PartialPayPoints];
  return JSON.stringify([orderPlaceSelector(state), Hash, dishes, StateOrderData, services]);
}

export type WayOn = 'new order' | 'payment' | 'bank' | 'waiting' | 'order';

/**
 * Where a guest goes on who has sent an order: to a new one, to its payment, or to the order itself. While his money may
 * be on its way he waits. The payment screen is about the cart: when that is another one by now, only the bank's page is
 * left for what he has ordered before.
 * @param status as the restaurant has just said
 */
export function wayOn(state: RootState, orderId: string, status: number = OrderStatus.undefined): WayOn {
  const order = sentOrderSelector(state);
  if (order?.id !== orderId) return 'new order';
  if (isPaidStatus(status)) return 'order';
  if (status === OrderStatus.paymentProcessing) return 'waiting';
  if (isOrderToPaySelector(state)) return 'payment';
  // Where the cart has stayed, another card makes another order.
  if (order.step !== 'alone' && status === OrderStatus.paymentFailed) return 'new order';
  return isUnchanged(state) ? 'payment' : 'bank';
}
