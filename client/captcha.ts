import { fullAddress } from './fullAddress';

/** Where the script of the first captcha service comes from, for its invisible version and the one with a box. */
export const recaptchaScript = fullAddress(
  process.env.EXPO_PUBLIC_RECAPTCHA_SCRIPT || 'https://www.google.com/recaptcha/api.js',
);

/** Where that of the second one comes from. */
export const smartCaptchaScript = fullAddress(
  process.env.EXPO_PUBLIC_SMARTCAPTCHA_SCRIPT || 'https://smartcaptcha.yandexcloud.net/captcha.js',
);
