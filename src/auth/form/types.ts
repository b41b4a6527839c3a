import type { RouteName } from '../../navigation/routeNames';
import type { AuthActionKind } from '../types';

/** What is needed to check a code, or to ask for it once more. */
export interface CodeInputData {
  /** As the guest sees it. */
  readonly phone: string;
  /** How the code was sent, an `AuthVariants` value. */
  readonly authVariant?: number;
  /** The bot that tells the code. */
  readonly authVariantRedirect?: string;
}

/** What the screens for phone, code and password hand on to each other. */
export interface AuthFormState {
  readonly authAction: AuthActionKind;
  /** How many digits the code has. */
  readonly passwordLength: number;
  /** A code has just been sent: it's time for the screen that takes it. */
  readonly showCodeInput: boolean;
  readonly codeInputData: CodeInputData | null;
  /** Device time in ms before which there is no other code; null when there is no wait. */
  readonly resendCodeAvailableAfter: number | null;
  /** Another code is on its way, so what is typed now would be checked against the wrong one. */
  readonly resendingCode: boolean;
  /** Where the guest goes once he is signed in. */
  readonly redirectRoute?: RouteName;
}

declare module '../../store/types' {
  interface RootState {
    authForm: AuthFormState;
  }
}
