import { CacheService } from '../../core/CacheService';
import { globals } from '../../core/globals';
import type { RootState } from '../../store/types';

/** What the orders of this run have left open, by the restaurant's id: a guest may come back to each. */
export const openOrders = {
  /** The restaurant is at work on an order. */
  sending: new Set<string>(),
  /**
   * The answer to the last order was lost: should the cart turn out to be empty, it was taken after all. True for one
   * that was to be paid at the bank.
   */
  unheard: new Map<string, boolean>(),
  /** The restaurant has the order, and cooks it once it is paid at the bank. */
  unpaid: new Map<string, string>(),
  /** The guest's choices as the last order was sent with them. */
  sentWith: new Map<string, Pick<RootState, 'address' | 'clientState' | 'order'>>(),
};

/** The restaurant that requests go to. */
export const here = (): string => globals.api.restaurant ?? '';

/** The guest has signed out: his orders are no matter of the next one's. */
export function forgetOrders(): void {
  const { sentWith, unheard, unpaid } = openOrders;
  CacheService.getInstance().removeSentOrders();
  for (const orders of [sentWith, unheard, unpaid]) orders.clear();
}

/** No order waits for its payment any more. False when none did. */
export function forgetPayment(): boolean {
  const wasAwaited = openOrders.unpaid.delete(here());
  if (wasAwaited) CacheService.getInstance().removeSentOrder(here());
  return wasAwaited;
}

/**
 * The store with the choices of the guest's last order. What it holds now may be the next order's: the cart is read again
 * for whoever comes back to the application, though he hasn't left the finished order yet.
 */
export const stateOfOrder = (state: RootState): RootState => ({
  ...state,
  ...openOrders.sentWith.get(here()),
});

/**
 * Some restaurants empty the cart with the order, others with its payment. After the former an unpaid order is all that
 * the payment screen can be about.
 */
export const isOrderToPaySelector = ({ clientState }: RootState): boolean =>
  openOrders.unpaid.has(here()) && clientState.Cart?.Content.length === 0;

/** The order that the payment screen is about: the next one, or the one that waits there for its payment. */
export const orderToPay = (state: RootState): RootState =>
  isOrderToPaySelector(state) ? stateOfOrder(state) : state;
