/** A product at a lower price for a limited time and in a limited number. */
export interface DiscountAggregatorItem {
  discountProductId: string;
  /** The product whose usual price is the old price. */
  sourceProductId: string;
  /** Goes into the cart with the product. */
  id: string;
  countLeft: number;
  maxEmountInOneCart: number;
  discountCount: number;
  /** Seconds since the epoch, by the server's clock. */
  discountEnd: number;
  timeLeft: number;
  /** The source product's option. */
  optionId: string | null;
}

export interface DiscountAggregatorState {
  enabled: boolean;
  items: readonly DiscountAggregatorItem[];
  error: string | null;
  dataLoading?: boolean;
}

declare module '../../store/types' {
  interface RootState {
    discountAggregator: DiscountAggregatorState;
  }
}
