import type { AppThunk } from '../../store/types';
import type { RecaptchaParams } from './recaptchaParams';
import type { ProtectedRequests, RecaptchaActionKind } from './types';

type Repeat<Kind extends RecaptchaActionKind> = (
  record: ProtectedRequests[Kind] & { recaptchaParams: RecaptchaParams },
  /** The restaurant's login scheme, for the requests that depend on it. */
  bonusSystem: number,
) => AppThunk<Promise<void>>;

/** What a request is repeated by, once the guest has passed the captcha. */
export const repeatRequest: { readonly [Kind in RecaptchaActionKind]?: Repeat<Kind> } = {};
