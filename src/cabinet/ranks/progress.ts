import type { ClientRank, Rank } from './types';

/** So much of the bar is filled at least, to be seen. */
const LEAST = 0.01;
/** What a guest counts for who has only just reached his rank. */
const FIRST_STEP = 10;

export interface RankProgress {
  current?: Rank;
  next?: Rank;
  /** The part of the way between the two that lies behind the guest. */
  share: number;
}

/** Where the guest stands between his rank and the next one. */
export function getRankProgress(ranks: readonly Rank[], { Status, Sum }: ClientRank): RankProgress {
  const index = ranks.findIndex(({ ID }) => ID === Status.ID);
  const current = ranks[index];
  const next = ranks[index + 1];
  // The server may take a while to raise a guest who has ordered enough.
  const isWayDone = !current || !next || next.Benchmark <= Math.max(Sum, current.Benchmark);
  if (isWayDone) return { current, next, share: 1 };
  const done = (Sum - current.Benchmark || FIRST_STEP) / (next.Benchmark - current.Benchmark);
  return { current, next, share: Math.min(1, Math.max(LEAST, done)) };
}
