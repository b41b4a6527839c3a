import type { AppThunk } from '../../store/types';
import { configureRecaptchaParameters, Token } from './recaptchaParams';
import { type Repeat, repeatRequest } from './repeatRequest';
import type { ProtectedRequests, RecaptchaActionKind } from './types';

/**
 * The guest has passed the captcha: the request that waited for it goes out.
 * @param isV3 a `RECAPTCHA_VERSION` value
 */
export const onReceiveToken =
  (token: string, isV3: boolean): AppThunk =>
  async (dispatch, getState) => {
    const { auth, recaptcha } = getState();
    const { captchaType, recaptchaAction, recaptchaData } = recaptcha;
    if (recaptchaAction === null) throw new Error('CaptchaAction is required');
    // The data were stored together with the action.
    const repeat = repeatRequest[recaptchaAction] as Repeat<RecaptchaActionKind>;
    const data = recaptchaData as ProtectedRequests[RecaptchaActionKind];
    const recaptchaParams = configureRecaptchaParameters(
      new Token(token, isV3, recaptchaAction),
      captchaType,
    );
    await dispatch(repeat({ ...data, recaptchaParams }, auth.bonusSystem));
  };
