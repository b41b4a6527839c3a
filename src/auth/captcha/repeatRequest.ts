import { postReview } from '../../home/reviews/thunks';
import type { AppThunk } from '../../store/types';
import { changePhone, codeSignIn, passwordSignIn, recoverPassword, registerUserWithPhone } from '../thunks';
import type { RecaptchaParams } from './recaptchaParams';
import { type ProtectedRequests, type RecaptchaActionKind, RecaptchaActions } from './types';

export type Repeat<Kind extends RecaptchaActionKind> = (
  record: ProtectedRequests[Kind] & { recaptchaParams: RecaptchaParams },
  /** The restaurant's login scheme, for the requests that depend on it. */
  bonusSystem: number,
) => AppThunk;

/** What a request is repeated by, once the guest has passed the captcha. */
export const repeatRequest: { readonly [Kind in RecaptchaActionKind]: Repeat<Kind> } = {
  [RecaptchaActions.SMS_LOGIN]: codeSignIn,
  [RecaptchaActions.PASSWORD_REGISTER]: registerUserWithPhone,
  [RecaptchaActions.PASSWORD_RECOVER]: recoverPassword,
  [RecaptchaActions.PASSWORD_LOGIN]: passwordSignIn,
  [RecaptchaActions.CHANGE_PHONE]: changePhone,
  [RecaptchaActions.SEND_REVIEW]: postReview,
};
