import type { CartProduct } from '../../cart/types';

export interface OrderInfoState {
  /** The cart's lines as they were when the guest went on to the order; placing it empties the cart. */
  orderProducts: readonly CartProduct[] | null;
  /** The order whose status was asked for last. */
  orderId: string | null;
  /** The last answer. */
  orderStatus: {
    /** An `OrderStatus`. */
    code?: number;
    description?: string;
    /** Null while the order has none. */
    orderNumber: string | null;
    statusMessage?: string | null;
  };
  orderStatusError: boolean;
  showOrderInfoLoader: boolean;
}

declare module '../../store/types' {
  interface RootState {
    orderInfo: OrderInfoState;
  }
}
