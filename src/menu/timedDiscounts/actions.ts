import type { DiscountAggregatorItem } from './types';

export type TimedDiscountsAction =
  | {
      type:
        | 'FETCH_AGGREGATOR_INFO_START'
        /** The request brought nothing, neither offers nor news that there are none. */
        | 'FETCH_AGGREGATOR_INFO_END';
    }
  | { type: 'FETCH_AGGREGATOR_INFO_SUCCESS'; payload: readonly DiscountAggregatorItem[] }
  | { type: 'FETCH_AGGREGATOR_INFO_ERROR'; payload?: string };

declare module '../../store/types' {
  interface FeatureActions {
    timedDiscounts: TimedDiscountsAction;
  }
}
