import { type RecaptchaActionKind, type RecaptchaSettings, RecaptchaType } from './types';

/** The version that a token comes from: the invisible one, or the one with a box to tick. */
export const RECAPTCHA_VERSION = { V3: true, V2: false } as const;

/** What the captcha's page gives for a guest who has passed. */
export class Token {
  constructor(
    readonly token: string | null = null,
    /** A `RECAPTCHA_VERSION` value. */
    readonly isV3 = false,
    /** The request that it was asked for. */
    readonly action?: RecaptchaActionKind,
  ) {}
}

/** What a protected request carries to show that the guest has passed. A code that he types needs none of it. */
export interface RecaptchaParams {
  /** Go into the address. */
  readonly getParams?: { readonly captchaV3: boolean };
  /** Go into the form. */
  readonly postParams?: Readonly<Record<string, string>>;
  readonly recaptchaToken?: Token;
}

export function configureRecaptchaParameters(
  recaptchaToken: Token,
  captchaType: RecaptchaSettings['captchaType'],
): RecaptchaParams {
  const { isV3, token } = recaptchaToken;
  let field = 'y-smart-captcha-response';
  if (captchaType === RecaptchaType.google) field = isV3 ? 'g-recaptcha-response-v3' : 'g-recaptcha-response';
  return { getParams: { captchaV3: isV3 }, postParams: token ? { [field]: token } : {}, recaptchaToken };
}
