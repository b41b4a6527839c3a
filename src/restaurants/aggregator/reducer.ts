import type { AppAction } from '../../store/types';
import type { AggregatorState } from './types';

const initialState: AggregatorState = {};

export function aggregatorReducer(state = initialState, _action: AppAction): AggregatorState {
  return state;
}
