import type { AppAction } from '../../store/types';
import type { ProtectedRequests, RecaptchaActionKind, RecaptchaSettings } from './types';

export type RecaptchaAction =
  | { type: 'SET_RECAPTCHA_SETTINGS'; payload: RecaptchaSettings }
  | { type: 'SHOW_RECAPTCHA'; payload: RecaptchaActionKind; data: ProtectedRequests[RecaptchaActionKind] }
  | { type: 'SHOW_RECAPTCHA_V2' | 'HIDE_RECAPTCHA' | 'RESET_RECAPTCHA' };

export const setRecaptchaSettings = (payload: RecaptchaSettings): AppAction => ({
  type: 'SET_RECAPTCHA_SETTINGS',
  payload,
});

/**
 * Asks the guest to pass the captcha.
 * @param payload the request that waits for it
 * @param data what the request is repeated with
 */
export const showRecaptcha = <Kind extends RecaptchaActionKind>(
  payload: Kind,
  data: ProtectedRequests[Kind],
): AppAction => ({ type: 'SHOW_RECAPTCHA', payload, data });

/** The server didn't believe the invisible version. */
export const showRecaptchaV2 = (): AppAction => ({ type: 'SHOW_RECAPTCHA_V2' });

export const hideRecaptcha = (): AppAction => ({ type: 'HIDE_RECAPTCHA' });

/** For screens that go while a request waits. */
export const resetRecaptcha = (): AppAction => ({ type: 'RESET_RECAPTCHA' });

declare module '../../store/types' {
  interface FeatureActions {
    recaptcha: RecaptchaAction;
  }
}
