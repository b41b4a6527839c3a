import type { RootState } from '../../store/types';
import type { OrderDataUpdate } from '../orderData/types';

/** Where an order stands; `orderLife.ts` tells how it gets there. */
export type OrderStep =
  /** The restaurant is at work on it, and answers in a moment. */
  | 'sent'
  /** The answer is late, got lost or goes to another tab. The restaurant may have the order all the same. */
  | 'late'
  /** The restaurant has it, and waits for the money. */
  | 'unpaid'
  /** The restaurant has all that it needs. */
  | 'accepted';

/** The order that the guest has sent to a restaurant last. */
export interface SentOrder {
  readonly step: OrderStep;
  /** Once the restaurant has named it. */
  readonly id?: string;
  readonly isPaidAtBank: boolean;
  /** The guest has taken something out of its cart since that was read, and may have emptied it. */
  readonly isCartChanged?: boolean;
  /** While it is unpaid: the guest's choices as the restaurant has kept them, where it keeps the cart until then. */
  readonly kept?: string;
  /** The same without the cart's Hash, which may follow the form, as the first reading has shown it. */
  readonly choices?: string;
  /** The restaurant has taken the guest's form again since then, or another one of his. */
  readonly isFormHeard?: boolean;
  /** The form for the next order, where the restaurant has emptied it with this one, but kept the cart. */
  readonly emptied?: OrderDataUpdate;
  /** By the restaurant's clock, in ms since the epoch. */
  readonly sentAt: number;
  /** The cart and the guest's choices as they were sent. The store may hold the next order's by now. */
  readonly sent: Pick<RootState, 'address' | 'clientState' | 'order'>;
}

declare module '../../store/types' {
  interface RootState {
    /** By the restaurant's id. */
    sentOrders: Readonly<Record<string, SentOrder | undefined>>;
  }
  interface FeatureActions {
    placing: { type: 'SENT_ORDER_CHANGED'; restaurant: string; order?: SentOrder };
  }
}
