import type { AppAction } from '../../store/types';
import type { HalvesState } from './types';

const initialState: HalvesState = {};

export function HalvesReducer(state = initialState, _action: AppAction): HalvesState {
  return state;
}
