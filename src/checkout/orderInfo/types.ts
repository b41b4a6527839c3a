export interface OrderInfoState {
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
  showOrderInfoLoader: boolean;
}

declare module '../../store/types' {
  interface RootState {
    orderInfo: OrderInfoState;
  }
}
