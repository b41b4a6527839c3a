export interface OrderInfoState {
  showOrderInfoLoader: boolean;
}

declare module '../../store/types' {
  interface RootState {
    orderInfo: OrderInfoState;
  }
}
