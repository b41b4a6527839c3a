import { globals } from '../../core/globals';
import type { RootState } from '../../store/types';

/** What the orders of this run have left open, by the restaurant's id: a guest may come back to each. */
export const openOrders = {
  /** The restaurant is at work on an order. */
  sending: new Set<string>(),
  /** The answer to the last order was lost: should the cart turn out to be empty, it was taken after all. */
  unheard: new Set<string>(),
  /** The order that the guest went to his bank with. */
  atBank: new Map<string, string>(),
  /** The guest's choices as the last order was sent with them. */
  sentWith: new Map<string, Pick<RootState, 'address' | 'clientState' | 'order'>>(),
};

/** The restaurant that requests go to. */
export const here = (): string => globals.api.restaurant ?? '';

/**
 * The store with the choices of the guest's last order. What it holds now may be the next order's: the cart is read again
 * for whoever comes back to the application, though he hasn't left the finished order yet.
 */
export const stateOfOrder = (state: RootState): RootState => ({
  ...state,
  ...openOrders.sentWith.get(here()),
});
