import type { CityInfo } from '../../restaurants/types';
import type { FormValues } from '../../ui/forms/FormField';

/** The requests that a restaurant may refuse before the guest has passed its captcha. */
export const RecaptchaActions = {
  SMS_LOGIN: 1,
  PASSWORD_REGISTER: 2,
  PASSWORD_RECOVER: 3,
  PASSWORD_LOGIN: 4,
  CHANGE_PHONE: 5,
  SEND_REVIEW: 6,
} as const;
export type RecaptchaActionKind = (typeof RecaptchaActions)[keyof typeof RecaptchaActions];

/** What each of them is repeated with, once the captcha is passed. */
export interface ProtectedRequests {
  [RecaptchaActions.SMS_LOGIN]: { phone: string };
  [RecaptchaActions.PASSWORD_REGISTER]: { phone: string; password?: string; authVariant?: number };
  [RecaptchaActions.PASSWORD_RECOVER]: { phone: string; authVariant?: number };
  [RecaptchaActions.PASSWORD_LOGIN]: { phone: string; password: string };
  [RecaptchaActions.CHANGE_PHONE]: { phone: string; authVariant?: number };
  [RecaptchaActions.SEND_REVIEW]: { form: FormValues; citiesInfo: Readonly<Record<string, CityInfo>> };
}

/** Who runs the captcha. */
export const RecaptchaType = { google: 'google', yandex: 'yandex' } as const;

/** Which captcha a restaurant uses, and its keys. */
export interface RecaptchaSettings {
  readonly captchaType?: (typeof RecaptchaType)[keyof typeof RecaptchaType];
  readonly recaptchaV3SiteKey?: string;
  readonly recaptchaV2SiteKey?: string;
  /** Always the visible version. */
  readonly forceRecaptchaV2?: boolean;
  readonly yandexCaptchaClientKey?: string;
  readonly yandexCaptchaInvisible?: boolean;
}

export interface RecaptchaState extends RecaptchaSettings {
  /** A request waits for the guest to pass the captcha. */
  readonly showRecaptcha: boolean;
  readonly recaptchaAction: RecaptchaActionKind | null;
  readonly recaptchaData: ProtectedRequests[RecaptchaActionKind] | null;
  /** The invisible version may be tried. */
  readonly showRecaptchaV3: boolean;
  /** Each time that the captcha is asked for needs a fresh page, also when the server hasn't believed the last one. */
  readonly recaptchaAttempt: number;
  /** The restaurant's settings lack a key, so that no captcha can be shown. */
  readonly recaptchaSiteKeyError?: boolean;
}

declare module '../../store/types' {
  interface RootState {
    recaptcha: RecaptchaState;
  }
}
