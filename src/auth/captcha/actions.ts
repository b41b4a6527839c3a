import type { AppAction } from '../../store/types';
import type { RecaptchaSettings } from './types';

export type RecaptchaAction = { type: 'SET_RECAPTCHA_SETTINGS'; payload: RecaptchaSettings };

export const setRecaptchaSettings = (payload: RecaptchaSettings): AppAction => ({
  type: 'SET_RECAPTCHA_SETTINGS',
  payload,
});
