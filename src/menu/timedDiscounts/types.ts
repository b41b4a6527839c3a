export type DiscountAggregatorState = Readonly<Record<string, never>>;
