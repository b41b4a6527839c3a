export type RecaptchaState = Readonly<Record<string, never>>;
