import type { RootState } from '../../store/types';

export const showOrderInfoButtonLoaderSelector = (state: RootState): boolean =>
  state.orderInfo.showOrderInfoLoader;

/** As the first look at the order has found it. */
export const firstOrderStatusSelector = ({ orderInfo }: RootState, orderId: string): number | undefined =>
  orderInfo.orderId === orderId ? orderInfo.orderStatus.code : undefined;
