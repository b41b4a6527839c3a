import type { AppAction } from '../../store/types';
import type { WebimState } from './types';

const initialState: WebimState = { isChatFocused: false };

export function webimReducer(state = initialState, _action: AppAction): WebimState {
  return state;
}
