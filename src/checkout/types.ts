import type { OrderAnalyticsData } from '../core/reporting/types';

export interface OrderState {
  /** Server clock minus device clock, in ms. */
  diff: number | null;
  /** Shown once by the order screen. */
  averageDelayMessage: string;
  /** Whether the guest wants a call that confirms the order; null while that is open. */
  callbackState: boolean | null;
  callbackStateChanging: boolean;
  /** Points that the order will earn. */
  orderPointsAccrual: number | null;
  lastOrderInfo?: OrderAnalyticsData;
}

declare module '../store/types' {
  interface RootState {
    order: OrderState;
  }
}
