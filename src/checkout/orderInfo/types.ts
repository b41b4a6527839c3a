export interface OrderInfoState {
  showOrderInfoLoader: boolean;
}
