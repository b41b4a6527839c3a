import type { OrderAnalyticsData } from '../core/reporting/types';
import type { OrderForm } from './orderForm';

/** Whether the restaurant calls guests before it cooks. */
export const CallbackNeededTypes = {
  /** The guest has to say. */
  Unset: 0,
  Callback: 1,
  DoNotCallback: 2,
} as const;

export interface OrderState {
  /** An order is on its way to the server. */
  orderLoading: boolean;
  /** The guest may choose whether the restaurant calls him. */
  callbackEnabled: boolean;
  /** Whether the guest wants a call that confirms the order; null while that is open. */
  callbackState: boolean | null;
  callbackStateChanging: boolean;
  /** Points that the order will earn. */
  orderPointsAccrual: number | null;
  /** Wishes of the payment screen that go into the comment, by their names; null once switched off again. */
  commentModifiers: Readonly<Record<string, string | null>>;
  /** Shown once by the order screen. */
  averageDelayMessage: string;
  lastOrderInfo?: OrderAnalyticsData;
  /** Server clock minus device clock, in ms. */
  diff: number | null;
  /** What the guest has typed about himself and the server hasn't taken, until the form has opened with it again. */
  unsentForm?: Partial<OrderForm>;
}

declare module '../store/types' {
  interface RootState {
    order: OrderState;
  }
}
