export type RecaptchaState = Readonly<Record<string, never>>;

/** Which captcha a restaurant uses, and its keys. */
export interface RecaptchaSettings {
  captchaType: 'google' | 'yandex';
  recaptchaV3SiteKey?: string;
  recaptchaV2SiteKey?: string;
  /** Always the visible version. */
  forceRecaptchaV2?: boolean;
  yandexCaptchaClientKey?: string;
  yandexCaptchaInvisible?: boolean;
}
