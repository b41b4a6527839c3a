import type { AppAction } from '../../store/types';
import type { AuthFormState } from './types';

const initialState: AuthFormState = {};

export function AuthForm(state = initialState, _action: AppAction): AuthFormState {
  return state;
}
