import { Theme } from '../../theme/Theme';
import { type AuthErrorInfo, signInResults } from '../types';

/**
 * What a guest reads when signing in has failed. The server's own words aren't written for him.
 * @param phone as he typed it
 */
export function authErrorText({ code, textMessage }: AuthErrorInfo, phone: string): string {
  const { auth, warnings } = Theme.dictionary;
  switch (code) {
    case signInResults.notRegistered:
      return auth.clientPhoneNotRegistered.join(` ${phone} `);
    case signInResults.wrongPassword:
    case signInResults.wrongCode:
      return auth.invalidPassword;
    case signInResults.networkError:
      return warnings.networkRequestError;
    case signInResults.alreadyRegistered:
      return auth.clientAlredyRegistered;
    default:
      return textMessage || auth.signInFailed;
  }
}
