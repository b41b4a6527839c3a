import type { AppAction } from '../../store/types';
import type { RanksState } from './types';

const initialState: RanksState = {};

export function rankReducer(state = initialState, _action: AppAction): RanksState {
  return state;
}
