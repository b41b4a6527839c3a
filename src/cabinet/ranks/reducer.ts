import type { AppAction } from '../../store/types';
import type { RanksState } from './types';

const initialState: RanksState = { ranks: [], clientRank: null };

export function rankReducer(state = initialState, action: AppAction): RanksState {
  switch (action.type) {
    case 'GET_RANKS_SUCCESS':
      return { ...state, ...action.payload };
    case 'GET_RANKS_START':
    case 'GET_RANKS_ERROR':
    case 'LOGOUT_SUCCESS':
      return initialState;
    default:
      return state;
  }
}
