import type { RootState } from '../../store/types';

export const showOrderInfoButtonLoaderSelector = (state: RootState): boolean =>
  state.orderInfo.showOrderInfoLoader;
