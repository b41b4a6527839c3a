import type { CartProduct } from '../../cart/types';

export interface OrderInfoState {
  showOrderInfoLoader: boolean;
  /** The cart's lines as they were when the guest went on to the order; placing it empties the cart. */
  orderProducts: readonly CartProduct[] | null;
}

declare module '../../store/types' {
  interface RootState {
    orderInfo: OrderInfoState;
  }
}
