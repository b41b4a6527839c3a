import { restaurantIdSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { orderPlaceSelector } from '../orderData/selectors';
import type { OrderDataUpdate } from '../orderData/types';
import { changed, toUpdate } from '../orderData/update';
import { isPaidStatus, OrderStatus } from '../orderInfo/orderStatus';
import { isSentOrder, orderAfter } from './orderLife';
import type { SentOrder } from './types';

/** The order that this restaurant got last. */
export const orderAt = ({ sentOrders }: RootState, restaurant: string): SentOrder | undefined =>
  Object.hasOwn(sentOrders, restaurant) ? sentOrders[restaurant] : undefined;

export const sentOrderSelector = (state: RootState): SentOrder | undefined =>
  orderAt(state, restaurantIdSelector(state));

/** The store with the choices of that order, for what is about it rather than about the next one. */
export const stateOfOrder = (state: RootState, restaurant = restaurantIdSelector(state)): RootState => ({
  ...state,
  ...orderAt(state, restaurant)?.sent,
});

/** With an empty cart, an unpaid order is all that the payment screen can be about, unless the guest has emptied it. */
export function isOrderToPaySelector(state: RootState): boolean {
  const { isPaidAtBank, isCartChanged, step } = sentOrderSelector(state) ?? {};
  const isAwaited = step === 'unpaid' || (isPaidAtBank && !isCartChanged && step !== 'accepted');
  return !state.clientState.Cart?.Content.length && !!isAwaited;
}

/**
 * The order that the guest has sent last, in this tab, in another one or in an earlier run. Nobody here waits for its
 * answer, if there still is one.
 * @param records as the device keeps them
 */
export function lastOrder(state: RootState, records: readonly unknown[]): SentOrder | undefined {
  const known = sentOrderSelector(state);
  // Whoever has come to pay one pays that, and no other.
  if (known?.step === 'unpaid' && isOrderToPaySelector(state)) return known;
  const orders = [known, ...records].filter(isSentOrder).sort((one, other) => other.sentAt - one.sentAt);
  // What the restaurant has for good gives way to what it still waits for.
  const last = orders.find(({ id, step }) => !id || step !== 'accepted') ?? orders[0];
  return last && orderAfter(last, 'late');
}

/** The order that the payment screen is about: the next one, or the one that waits there for its payment. */
export const orderToPay = (state: RootState): RootState =>
  isOrderToPaySelector(state) ? stateOfOrder(state) : state;

/** Some of the dishes that the guest has ordered are in the cart. */
export function isOrderInCart(state: RootState): boolean {
  const ordered = sentOrderSelector(state)?.sent.clientState.Cart?.Content.map(({ ID }) => ID);
  return !!state.clientState.Cart?.Content.some(({ ID }) => ordered?.includes(ID));
}

/**
 * The form of the last order, until the restaurant holds it again: some empty it with each order, but keep the cart until
 * the bank has the money.
 */
export function unheardForm(state: RootState): OrderDataUpdate | undefined {
  const order = sentOrderSelector(state);
  if (!order?.isPaidAtBank || order.step === 'accepted' || order.kept || order.isFormHeard) return undefined;
  return isOrderInCart(state) ? formOf(order.sent) : undefined;
}

/** He has begun another cart. */
export const isAnotherCart = (state: RootState): boolean =>
  !!state.clientState.Cart?.Content.length && !isOrderInCart(state);

/**
 * The order with what the cart shows of it, as it has just been read.
 * @param isAllHeard false: the cart may lack what the guest has changed, or show it as it was before the order
 */
export function orderInCart(state: RootState, isAllHeard = true): SentOrder | undefined {
  const order = sentOrderSelector(state);
  if (!order || !isOrderInCart(state)) return order;
  if (order.step !== 'unpaid') {
    return isAllHeard && order.isCartChanged ? { ...order, isCartChanged: false } : order;
  }
  // Without the choices it is from an earlier version, which wrote it otherwise.
  if (order.kept && order.choices) return order;
  const { choices = choicesOf(isAllHeard ? state : stateOfOrder(state)) } = order;
  const isFormBack = !changed(formOf(state), unheardForm(state) ?? {});
  // What he has changed since makes another order.
  const isKept = isAllHeard && isFormBack && choices === choicesOf(state);
  if (isKept) return { ...order, choices, kept: cartOf(state) };
  return order.choices ? order : { ...order, choices };
}

/** An emptied cart tells that the restaurant has the order, but not when the guest may have emptied it himself. */
export function orderOfChangedCart(state: RootState): SentOrder | undefined {
  const order = sentOrderSelector(state);
  return order && !isAnotherCart(state) ? { ...order, isCartChanged: true } : undefined;
}

/** Whoever has changed anything since he sent his order wants another one. */
function isUnchanged(state: RootState): boolean {
  const sent = stateOfOrder(state);
  const wishes = Object.entries(state.order.commentModifiers);
  return (
    orderPlaceSelector(sent) === orderPlaceSelector(state) &&
    !changed(formOf(state), formOf(sent)) &&
    (sentOrderSelector(state)?.kept ?? cartOf(sent)) === cartOf(state) &&
    wishes.every(([name, wish]) => (wish ?? '') === (sent.order.commentModifiers[name] ?? ''))
  );
}

/** Servers write the form's fields in an order of their own, and may leave out the empty ones. */
const formOf = ({ clientState }: SentOrder['sent']): OrderDataUpdate =>
  toUpdate(clientState.StateOrderData ?? {});

/** What guests choose besides the place and the form. The server's own part changes by itself, such as the times. */
function choicesOf(state: RootState): string {
  const { Cart, PriorityService, ServiceFee, UserOrderedCallback } = state.clientState;
  const dishes = Cart?.Content.map(({ ID, Count }) => [ID, Count]);
  // Some restaurants forget it with the order, and ask the guest once more.
  const isCallAsOrdered =
    UserOrderedCallback === sentOrderSelector(state)?.sent.clientState.UserOrderedCallback;
  const call = isCallAsOrdered ? undefined : UserOrderedCallback;
  return JSON.stringify([dishes, ServiceFee?.Active, PriorityService?.Active, call, Cart?.PartialPayPoints]);
}

const cartOf = (state: RootState): string => JSON.stringify([state.clientState.Hash, choicesOf(state)]);

/** How it stands with the payment of an order that the guest has sent. */
export type PaymentStep =
  /** The payment screen is about it, since the cart is empty or still as he has ordered it. */
  | 'open'
  /** So it is, but the money may be on its way: only the bank knows whether he can still pay. */
  | 'waiting'
  /** The cart is another one by now, and the payment screen is about that. The bank still takes the money. */
  | 'overtaken'
  /** The same, but the money may be on its way. A restaurant that has kept the cart takes no other order until then. */
  | 'holding'
  | 'done'
  /** He can only order anew. */
  | 'none';

/** @param status of the order, as the restaurant has just said */
export function paymentOf(
  state: RootState,
  orderId: string,
  status: number = OrderStatus.undefined,
): PaymentStep {
  const order = sentOrderSelector(state);
  if (order?.id !== orderId) return 'none';
  if (isPaidStatus(status)) return isAnotherCart(state) ? 'none' : 'done';
  // Restaurants that have the money, or get it at the door, may take their time before they say more.
  if (order.step === 'accepted') return 'done';
  const isAtBank = status === OrderStatus.paymentProcessing;
  const isCartEmpty = isOrderToPaySelector(state);
  // Where the cart has stayed, another card makes another order.
  if (!isCartEmpty && order.kept && status === OrderStatus.paymentFailed) return 'none';
  if (isCartEmpty || isUnchanged(state)) return isAtBank ? 'waiting' : 'open';
  return isAtBank ? 'holding' : 'overtaken';
}

/** An unpaid order comes first, unless the restaurant has emptied the cart with it and the guest has begun another one. */
export function isPaymentInTheWay(state: RootState): boolean {
  const { choices, step } = sentOrderSelector(state) ?? {};
  return step === 'unpaid' && (!!choices || !isAnotherCart(state));
}
