import type { AppAction } from '../../store/types';
import { type RecaptchaSettings, type RecaptchaState, RecaptchaType } from './types';

const noRequest = {
  showRecaptcha: false,
  recaptchaAction: null,
  recaptchaData: null,
  showRecaptchaV3: true,
  recaptchaAttempt: 0,
} as const;

export function recaptcha(state: RecaptchaState = noRequest, action: AppAction): RecaptchaState {
  switch (action.type) {
    case 'SET_RECAPTCHA_SETTINGS': {
      const { showRecaptcha, recaptchaAction, recaptchaData, showRecaptchaV3, recaptchaAttempt } = state;
      return {
        showRecaptcha,
        recaptchaAction,
        recaptchaData,
        showRecaptchaV3,
        recaptchaAttempt,
        ...action.payload,
        recaptchaSiteKeyError: isKeyMissing(action.payload),
      };
    }
    case 'SHOW_RECAPTCHA':
      return {
        ...state,
        showRecaptcha: true,
        recaptchaAction: action.payload,
        recaptchaData: action.data,
        recaptchaAttempt: state.recaptchaAttempt + 1,
      };
    case 'SHOW_RECAPTCHA_V2':
      return { ...state, showRecaptchaV3: false };
    // What a request was to be repeated with may be a password, which nobody needs any more.
    case 'HIDE_RECAPTCHA':
    case 'RESET_RECAPTCHA':
      return { ...state, ...noRequest };
    default:
      return state;
  }
}

/** A restaurant needs both versions of the first provider: the visible one is there for those whom the other refuses. */
function isKeyMissing(settings: RecaptchaSettings): boolean {
  const { captchaType, recaptchaV2SiteKey, recaptchaV3SiteKey, yandexCaptchaClientKey } = settings;
  return captchaType === RecaptchaType.yandex
    ? !yandexCaptchaClientKey
    : !recaptchaV2SiteKey || !recaptchaV3SiteKey;
}
