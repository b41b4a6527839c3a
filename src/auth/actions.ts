import type { AppAction } from '../store/types';
import type { AuthFormAction } from './form/actions';
import type { AuthErrorInfo, Step } from './types';

export type AuthAction =
  | { type: 'CHANGE_STEP'; payload: Step }
  | { type: 'CHANGE_AUTH_TYPE'; payload: number }
  | { type: 'SET_AUTH_ERROR'; payload: AuthErrorInfo }
  | { type: 'CABINET_CHANGE_PASSWORD_ERROR'; payload: string }
  | { type: 'CHANGE_RESEND_TIMER_END_TIME'; payload: number }
  | {
      type:
        | 'SHOW_AUTH_LOADING'
        | 'HIDE_AUTH_LOADING'
        | 'RESET_AUTH_ERROR'
        | 'ON_REMOVE_AUTH_ERROR_TRIGGERED'
        | 'SET_LOGIN_SUCCESS'
        | 'RESET_AUTH'
        | 'CABINET_CHANGE_PASSWORD_START'
        | 'CABINET_CHANGE_PASSWORD_SUCCESS'
        | 'RESET_CHANGE_PASSWORD';
    }
  | AuthFormAction;

export const changeStep = (payload: Step): AppAction => ({ type: 'CHANGE_STEP', payload });

/** @param payload how guests of the restaurant sign in, a `BonusSystems` value */
export const setBonusSystem = (payload: number): AppAction => ({ type: 'CHANGE_AUTH_TYPE', payload });

/** The restaurant has found the guest signed in. */
export const onAuthSuccess = (): AppAction => ({ type: 'SET_LOGIN_SUCCESS' });

export const setAuthError = (payload: AuthErrorInfo): AppAction => ({ type: 'SET_AUTH_ERROR', payload });

export const resetAuthError = (): AppAction => ({ type: 'RESET_AUTH_ERROR' });

/** The guest is trying anew, so an error that is shown has had its time. */
export const authErrorRemoveTrigger = (): AppAction => ({ type: 'ON_REMOVE_AUTH_ERROR_TRIGGERED' });

/** What the guest has typed is being checked. */
export const showAuthLoader = (): AppAction => ({ type: 'SHOW_AUTH_LOADING' });

export const hideAuthLoader = (): AppAction => ({ type: 'HIDE_AUTH_LOADING' });

/** The cabinet's password change begins anew. */
export const resetChangePassError = (): AppAction => ({ type: 'RESET_CHANGE_PASSWORD' });

/** @param payload device time in ms at which the wait for another code was over */
export const changeResendTimerEndTime = (payload: number): AppAction => ({
  type: 'CHANGE_RESEND_TIMER_END_TIME',
  payload,
});

/** Everything but the restaurant's login scheme. */
export const resetAuth = (): AppAction => ({ type: 'RESET_AUTH' });

declare module '../store/types' {
  interface FeatureActions {
    auth: AuthAction;
  }
}
