import type { AppAction } from '../store/types';
import type { AuthState } from './types';

const initialState: AuthState = { authError: '', bonusSystem: 0 };

export function auth(state = initialState, _action: AppAction): AuthState {
  return state;
}
