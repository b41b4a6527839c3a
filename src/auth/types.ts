/** How guests of a restaurant sign in. Every scheme but the first goes by a password. */
export const BonusSystems = {
  /** A code to the phone, for guests old and new. */
  CODE: 0,
  PASSWORD: 1,
  /** Accounts live in an outside loyalty system, as with `IIKOCARD5`. */
  TULP: 2,
  IIKOCARD5: 4,
  MINDBOX: 5,
} as const;

/** How a request to sign in ended: the server's codes, and a few of our own. */
export const signInResults = {
  success: 0,
  wrongCode: 2,
  alreadyRegistered: 3,
  notRegistered: 5,
  wrongPassword: 9,
  /** The invisible captcha wasn't believed: the visible one is next. */
  recaptchaV3Error: 14,

  /** The answer had another status than 200. */
  networkError: -1,
  exception: 1,
  /** An exception while a password was being recovered. */
  unknown: 88,
} as const;

/** What the start screen shows. The later steps are screens of their own. */
export const stepRouter = {
  /** The way into a restaurant. */
  INIT: 0,
  /** The ways to sign in. */
  SIGNIN: 1,
  LOGIN_INPUT: 2,
  PASSWORD_INPUT: 3,
  SUCCESS_PAGE: 4,
  CHANGE_PASSWORD: 5,
  UNREGISTER_ERROR: 6,
} as const;
export type Step = (typeof stepRouter)[keyof typeof stepRouter];

/** What a guest gives his phone number for. */
export const AuthActions = { SIGNIN: 1, SIGNUP: 2, CHANGE_NUMBER: 3 } as const;
export type AuthActionKind = (typeof AuthActions)[keyof typeof AuthActions];

/** How far a request is that a slice follows. */
export const apiStatus = { SENDING: 0, SUCCESS: 1, ERROR: 2 } as const;
export type ApiStatus = (typeof apiStatus)[keyof typeof apiStatus];

export interface AuthErrorInfo {
  /** A `signInResults` value, or another code of the server. */
  readonly code: number;
  /** The server's own words. */
  readonly message?: string;
  /** Ours. */
  readonly textMessage?: string;
}

export interface AuthState {
  readonly step: Step;
  /** The restaurant's login scheme, a `BonusSystems` value. */
  readonly bonusSystem: number;
  /** A typed code is being checked. */
  readonly authLoading: boolean;
  readonly authError: AuthErrorInfo | null;
  /** The restaurant's load found the guest signed in. Whether he is now, `authSelector` tells. */
  readonly auth: boolean;
  readonly cabinetChangePasswordStatus: ApiStatus | null;
  readonly cabinetChangePasswordErrorMessage: string | null;
  /** Device time in ms at which the wait for another code was over. */
  readonly resendTimerEndDate: number | null;
}

declare module '../store/types' {
  interface RootState {
    auth: AuthState;
  }
}
