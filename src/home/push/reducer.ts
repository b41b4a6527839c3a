import type { AppAction } from '../../store/types';
import type { PushState } from './types';

const initialState: PushState = {};

export function push(state = initialState, _action: AppAction): PushState {
  return state;
}
