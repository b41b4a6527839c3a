import type { AppAction } from '../store/types';
import type { UserProfile } from './types';

export type CabinetAction =
  | { type: 'GET_PROFILE_SUCCESS' | 'SAVE_PROFILE_SUCCESS'; payload: UserProfile }
  | { type: 'GET_PROFILE_ERROR'; error: unknown };

/** The guest isn't signed in any more. */
export const resetUserAuthCache = (): AppAction => ({ type: 'LOGOUT_SUCCESS' });

declare module '../store/types' {
  interface FeatureActions {
    cabinet: CabinetAction;
  }
}
