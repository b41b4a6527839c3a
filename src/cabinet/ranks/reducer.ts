import type { AppAction } from '../../store/types';
import type { RanksState } from './types';

const initialState: RanksState = { ranks: [], clientRank: null, ranksLoading: false };

export function rankReducer(state = initialState, action: AppAction): RanksState {
  switch (action.type) {
    case 'GET_RANKS_START':
      return { ...initialState, ranksLoading: true };
    case 'GET_RANKS_SUCCESS':
      return { ...state, ...action.payload, ranksLoading: false };
    case 'GET_RANKS_ERROR':
    case 'LOGOUT_SUCCESS':
      return initialState;
    default:
      return state;
  }
}
