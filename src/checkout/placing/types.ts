import type { RootState } from '../../store/types';

/** Nobody knows yet whether the restaurant takes the order. */
type OpenStep = 'sent' | 'slow' | 'hidden' | 'elsewhere' | 'refused' | 'unheard' | 'doubtful' | 'changed';

/** Where an order stands; `orderLife.ts` tells how it gets there. */
export type OrderStep = OpenStep | 'unpaid' | 'kept' | 'alone' | 'accepted';

/** The order that the guest has sent to a restaurant last. */
export interface SentOrder {
  readonly step: OrderStep;
  /** Once the restaurant has named it. */
  readonly id?: string;
  readonly isPaidAtBank: boolean;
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
