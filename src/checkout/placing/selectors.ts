import { restaurantIdSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { isPaidStatus, OrderStatus } from '../orderInfo/orderStatus';
import { isInDoubt } from './orderLife';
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

/** As the restaurant says: a cart that couldn't be read isn't. */
export const isCartEmptySelector = ({ clientState }: RootState): boolean =>
  clientState.Cart?.Content.length === 0;

/** An unpaid order that has emptied the cart is all that the payment screen can be about. */
export function isOrderToPaySelector(state: RootState): boolean {
  const order = sentOrderSelector(state);
  return order?.step === 'alone' || (isInDoubt(order) && order.isPaidAtBank && isCartEmptySelector(state));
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
const choicesOf = ({ clientState }: RootState): string =>
  JSON.stringify([
    clientState.Hash,
    clientState.Cart?.Content.map(({ ID, Count }) => [ID, Count]),
    clientState.Cart?.PartialPayPoints,
    clientState.OrderType,
    clientState.SelectedDeliveryAddress,
    clientState.SelectedSelfserviceTerminalID,
    clientState.SelectedInHall,
    clientState.StateOrderData,
    clientState.UserOrderedCallback,
    clientState.ServiceFee?.Active,
    clientState.PriorityService?.Active,
  ]);

export type WayOn = 'new order' | 'payment' | 'waiting' | 'order';

/**
 * Where a guest goes on who has sent an order: to a new one, to its payment, or to the order itself. While his money may
 * be on its way he waits; only the bank knows whether he can still pay.
 * @param status as the restaurant has just said
 */
export function wayOn(state: RootState, orderId: string, status: number = OrderStatus.undefined): WayOn {
  const order = sentOrderSelector(state);
  if (order?.id !== orderId) return 'new order';
  if (isPaidStatus(status)) return 'order';
  // Where the cart has stayed, another card makes another order.
  const isSame = order.step === 'unpaid' && status !== OrderStatus.paymentFailed && isUnchanged(state);
  if (order.step !== 'alone' && !isSame) return 'new order';
  return status === OrderStatus.paymentProcessing ? 'waiting' : 'payment';
}
