import type { AppAction } from '../store/types';

export type AuthAction =
  | { type: 'RESET_AUTH_ERROR' | 'ON_REMOVE_AUTH_ERROR_TRIGGERED' | 'SET_LOGIN_SUCCESS' }
  | { type: 'CHANGE_AUTH_TYPE'; payload: number };

export const resetAuthError = (): AppAction => ({ type: 'RESET_AUTH_ERROR' });

/** The restaurant has found the guest signed in. */
export const onAuthSuccess = (): AppAction => ({ type: 'SET_LOGIN_SUCCESS' });
