import { globals } from '../../core/globals';

/** What the orders of this run have left open, by the restaurant's id: a guest may come back to each. */
export const openOrders = {
  /** The restaurant is at work on an order. */
  sending: new Set<string>(),
  /** Its answer was lost, and so was the cart that would tell whether the order was taken. */
  unheard: new Set<string>(),
  /** The order that the guest went to his bank with. */
  atBank: new Map<string, string>(),
};

/** The restaurant that requests go to. */
export const here = (): string => globals.api.restaurant ?? '';
