import { ClientSettings } from '../../../../client/settings';
import { getWithoutKey, post, postWithoutKey } from '../request';
import type { ServerResult } from '../types';

/** What shows that the guest has passed the captcha. */
export interface CaptchaFields {
  /** Go into the address. */
  readonly getParams?: object;
  /** Go into the form. */
  readonly postParams?: object;
}

/** What forms of the server begin with. */
export const getDefaultPostSettings = (fields?: object): object => ({
  country: ClientSettings.settings.country,
  ...fields,
});

/** The number without the signs that only help to read it. "+" stays. */
const cleaned = (phone: string): string => phone.replace(/[\s()-]/g, '');

/**
 * The older way to sign in by code, for servers that answer the newer calls with a success other than 200. It works
 * without the access key, and for one country only.
 */
const logIn = (params: object) => getWithoutKey('/api/json/logIn', { ...params, country: 'RU' });

const or = async (request: Promise<ServerResult>, older: () => Promise<ServerResult>) => {
  const result = await request;
  return result.status === 200 ? result : older();
};

/**
 * Asks for a code to be sent to the phone.
 * @param ignorephonecheck whether the number may be unknown
 * @param authVariant how the code travels, an `AuthVariants` value. Without one the server decides.
 */
export function verifyMainContact(
  phone: string,
  ignorephonecheck: boolean,
  { postParams }: CaptchaFields,
  authVariant?: number,
): Promise<ServerResult> {
  const form = {
    ...getDefaultPostSettings(postParams),
    phone: cleaned(phone),
    ignorephonecheck,
    authVariant: authVariant ?? null,
  };
  return or(postWithoutKey('/api/json/user/verifyMainContactV3', form), () => logIn({ phone }));
}

/** Signs the owner of the phone in by the code that he got. A new one gets an account. */
export function register(phone: string, code: string): Promise<ServerResult> {
  const form = getDefaultPostSettings({ phone: cleaned(phone), code });
  return or(post('/api/json/user/register', form), () => logIn({ phone, code }));
}

/** @param checksPhone the restaurant's loyalty system wants to be told that the number has to be known */
export const userSignInV2 = (
  phone: string,
  password: string,
  { getParams, postParams }: CaptchaFields,
  checksPhone: boolean,
) =>
  post(
    '/api/json/user/logInV3',
    {
      ...getDefaultPostSettings(postParams),
      phone: cleaned(phone),
      password,
      ...(checksPhone && { ignorephonecheck: false }),
    },
    getParams,
  );

/** Signs in with a code instead of the forgotten password. */
export const resetUserPassword = (phone: string, code: string) =>
  post('/api/json/user/resetPassword', getDefaultPostSettings({ phone: cleaned(phone), code }));

/** Gives the guest a new number. The server wants this one as it is shown. */
export const changeMainContact = (phone: string, code: string) =>
  post('/api/json/user/changeMainContact', getDefaultPostSettings({ phone, code, ignorephonecheck: true }));

export const changePassword = (newPassword: string, newPasswordRepeat: string) =>
  post('/api/json/user/changePassword', { newPassword, newPasswordRepeat });
