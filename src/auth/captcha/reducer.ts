import type { AppAction } from '../../store/types';
import type { RecaptchaState } from './types';

const initialState: RecaptchaState = {};

export function recaptcha(state = initialState, _action: AppAction): RecaptchaState {
  return state;
}
