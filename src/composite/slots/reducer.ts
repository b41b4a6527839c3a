import type { AppAction } from '../../store/types';
import type { SlotsState } from './types';

const initialState: SlotsState = {};

export function slotsReducer(state = initialState, _action: AppAction): SlotsState {
  return state;
}
