import type { AppAction } from '../../store/types';
import type { PartialPayState } from './types';

const initialState: PartialPayState = {};

export function partialPayReducer(state = initialState, _action: AppAction): PartialPayState {
  return state;
}
