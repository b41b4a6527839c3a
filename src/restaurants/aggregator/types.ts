/** A view over several restaurants, which this application doesn't have. */
export interface AggregatorState {
  restaurant: null;
  actions: Readonly<Record<string, unknown>>;
  addresses: readonly unknown[];
  phones: readonly unknown[];
  workingTimes: readonly unknown[];
  socialNetworks: readonly unknown[];
  hallIcons: readonly unknown[];
  cityLink: string;
  message: string;
  contacts: Readonly<Record<string, unknown>>;
}

declare module '../../store/types' {
  interface RootState {
    aggregator: AggregatorState;
  }
}
