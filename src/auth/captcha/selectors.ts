import type { RootState } from '../../store/types';

/** Without the restaurant's keys there is none to show. */
export const isCaptchaShownSelector = ({ recaptcha }: RootState): boolean =>
  recaptcha.showRecaptcha && !recaptcha.recaptchaSiteKeyError;
