import type { RanksState } from './types';

export type RanksAction =
  | { type: 'GET_RANKS_START' }
  | { type: 'GET_RANKS_SUCCESS'; payload: Partial<Pick<RanksState, 'ranks' | 'clientRank'>> }
  | { type: 'GET_RANKS_ERROR'; error: unknown };

declare module '../../store/types' {
  interface FeatureActions {
    ranks: RanksAction;
  }
}
