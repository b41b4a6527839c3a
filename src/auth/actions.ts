import type { AppAction } from '../store/types';

export type AuthAction = { type: 'RESET_AUTH_ERROR' | 'ON_REMOVE_AUTH_ERROR_TRIGGERED' };

export const resetAuthError = (): AppAction => ({ type: 'RESET_AUTH_ERROR' });
