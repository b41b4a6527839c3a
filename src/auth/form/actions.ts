import type { RouteName } from '../../navigation/routeNames';
import type { AppAction } from '../../store/types';
import type { AuthActionKind } from '../types';
import type { AuthFormState } from './types';

type SentCode = Pick<
  AuthFormState,
  'passwordLength' | 'showCodeInput' | 'codeInputData' | 'resendCodeAvailableAfter'
>;

export type AuthFormAction =
  | { type: 'AUTH_FORM_SET_AUTH_ACTION'; payload: AuthActionKind }
  | { type: 'AUTH_FORM_ON_VERIFY_PHONE_SENT_CODE_SUCCESS'; payload: SentCode }
  | { type: 'SET_AUTH_REDIRECT_ROUTE'; payload: RouteName }
  | { type: 'RESET_AUTH_FORM'; now: number }
  | {
      type:
        | 'AUTH_FORM_ON_RESEND_VERIFY_MAIN_CONTACT_CODE_PRESSED'
        | 'AUTH_FORM_RESET_SHOW_CODE_INPUT_SCREEN_STATE'
        | 'RESET_SHOW_CODE_INPUT_SCREEN'
        | 'CHANGE_RESEND_TIMER_RESET'
        | 'FULL_RESET_AUTH_FORM';
    };

export const setAuthRedirectRoute = (payload: RouteName): AppAction => ({
  type: 'SET_AUTH_REDIRECT_ROUTE',
  payload,
});

/** The guest leaves the login screens. He may come back and still type a code that was sent a moment ago. */
export const authReset = (): AppAction => ({ type: 'RESET_AUTH_FORM', now: Date.now() });

/** The screen for the code has opened, so nobody else has to open it. */
export const onCodeInputScreenMount = (): AppAction => ({
  type: 'AUTH_FORM_RESET_SHOW_CODE_INPUT_SCREEN_STATE',
});

export const onCloseCodeInputScreen = (): AppAction => ({ type: 'RESET_SHOW_CODE_INPUT_SCREEN' });

export const onResendVerifyMainContactCodePressed = (): AppAction => ({
  type: 'AUTH_FORM_ON_RESEND_VERIFY_MAIN_CONTACT_CODE_PRESSED',
});

/** Another code may be asked for at once. */
export const changeResendTimerReset = (): AppAction => ({ type: 'CHANGE_RESEND_TIMER_RESET' });

export const fullResetAuthForms = (): AppAction => ({ type: 'FULL_RESET_AUTH_FORM' });
