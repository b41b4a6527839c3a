/** A grade of the restaurant's guests. */
export interface Rank {
  ID: string;
  /** Mostly the share of an order that comes back as points: "5%". */
  Title: string;
  /** The rank applies from this sum of orders on. */
  Benchmark: number;
}

/** How far the guest has come. */
export interface ClientRank {
  Status: Pick<Rank, 'ID' | 'Title'>;
  /** Of his orders, as far as they count for the rank. */
  Sum: number;
}

export interface RanksState {
  /** From the lowest to the highest. */
  readonly ranks: readonly Rank[];
  readonly clientRank: ClientRank | null;
}

declare module '../../store/types' {
  interface RootState {
    ranks: RanksState;
  }
}
