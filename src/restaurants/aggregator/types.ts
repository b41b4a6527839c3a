export type AggregatorState = Readonly<Record<string, never>>;
