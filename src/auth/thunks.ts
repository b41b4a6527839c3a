import { followGuest } from '../cabinet/followGuest';
import { convertProfile } from '../cabinet/profile';
import { getProfile } from '../cabinet/thunks';
import { log, logError, onError } from '../core/logging';
import { asRecord, asText, isRecord, messageOf, number, text } from '../core/outsideData';
import { answerInTime } from '../core/server/answerInTime';
import {
  changeMainContact,
  changePassword,
  register,
  resetUserPassword,
  userSignInV2,
  verifyMainContact,
} from '../core/server/calls/auth';
import { getProfile as requestProfile } from '../core/server/calls/cabinet';
import { RequestError } from '../core/server/http';
import type { ServerResult } from '../core/server/types';
import { bind, outlivesRestaurant } from '../store/restaurantWork';
import { bonusSystemSelector } from '../store/selectors';
import type { AppAction, AppDispatch, AppThunk } from '../store/types';
import { showErrorMessage, showSuccessMessage } from '../theme/flashMessages';
import { getPhoneCountryCode } from '../theme/phone';
import { Theme } from '../theme/Theme';
import { hideAuthLoader, resetAuthError, setAuthError, showAuthLoader } from './actions';
import { hideRecaptcha, showRecaptcha, showRecaptchaV2 } from './captcha/actions';
import type { RecaptchaParams } from './captcha/recaptchaParams';
import { RecaptchaActions } from './captcha/types';
import { authErrorText } from './login/authErrorText';
import { type AuthActionKind, AuthActions, type AuthErrorInfo, BonusSystems, signInResults } from './types';

/**
 * The ways to sign in. Each begins with a captcha: called without `recaptchaParams`, a thunk only asks for it, and is
 * called once more when the guest has passed. What he types from a message needs none and comes with an empty record.
 */

interface PhoneRequest {
  /** As the guest sees it. */
  readonly phone: string;
  readonly recaptchaParams?: RecaptchaParams;
}

interface CodeRequest extends PhoneRequest {
  /** How the code shall travel, an `AuthVariants` value. */
  readonly authVariant?: number;
}

/** With a code it is checked, without one it is asked for. */
export interface CodeSignIn extends CodeRequest {
  readonly code?: string;
}

export interface PasswordSignIn extends PhoneRequest {
  readonly password: string;
}

export interface Registration extends CodeRequest {
  /** The code that the guest got, which becomes his first password. */
  readonly password?: string;
}

/** In ms, until the server sends another code. */
const NEXT_CODE = 45_000;

/** Digits of a code, where the server doesn't tell. */
const CODE_LENGTH = 6;
/** More boxes than this fit on no phone. */
const LONGEST_CODE = 10;

/** What the guest is about to do. The last attempt's error has nothing to say about it. */
export const setAuthAction =
  (payload: AuthActionKind): AppThunk<void> =>
  (dispatch) => {
    dispatch(resetAuthError());
    dispatch({ type: 'AUTH_FORM_SET_AUTH_ACTION', payload });
  };

/** Restaurants that know no passwords. */
export const codeSignIn = ({ phone, code, recaptchaParams, authVariant }: CodeSignIn): AppThunk =>
  outlivesRestaurant(async (dispatch) => {
    const captcha = showRecaptcha(RecaptchaActions.SMS_LOGIN, { phone });
    if (!recaptchaParams) {
      dispatch(captcha);
      return;
    }
    const { fail } = dispatch(followAttempt(code !== undefined));
    try {
      if (code === undefined) {
        const request = verifyMainContact(phone, false, recaptchaParams, authVariant);
        await dispatch(receiveCode(request, captcha, phone, authVariant));
        return;
      }
      dispatch(showAuthLoader());
      const refusal = await dispatch(enterByCode(phone, register(phone, code)));
      if (refusal) dispatch(refuseCode(refusal));
      dispatch(hideAuthLoader());
    } catch (error) {
      fail(error);
      onError('codeSignIn exception', messageOf(error));
    }
  });

export const passwordSignIn = ({ phone, password, recaptchaParams }: PasswordSignIn): AppThunk =>
  outlivesRestaurant(async (dispatch, getState) => {
    if (!phone || !password) return;
    const captcha = showRecaptcha(RecaptchaActions.PASSWORD_LOGIN, { phone, password });
    if (!recaptchaParams) {
      dispatch(captcha);
      return;
    }
    const { fail, tell } = dispatch(followAttempt());
    try {
      const checksPhone = bonusSystemSelector(getState()) === BonusSystems.IIKOCARD5;
      const request = userSignInV2(phone, password, recaptchaParams, checksPhone);
      const { error } = read(await dispatch(answerToGuest(request)));
      if (error.code === signInResults.recaptchaV3Error) {
        tell(askOnceMore(captcha));
        return;
      }
      const refusal = await dispatch(enter(error));
      if (refusal) tell(setAuthError(refusal));
      tell(hideRecaptcha());
    } catch (error) {
      fail(error);
      onError('passwordSignIn exception', messageOf(error));
    }
  });

/**
 * Where every guest has a password.
 * @param bonusSystem the restaurant's login scheme
 */
export const registerUserWithPhone = (
  { phone, password, recaptchaParams, authVariant }: Registration,
  bonusSystem: number,
): AppThunk =>
  outlivesRestaurant(async (dispatch) => {
    if (bonusSystem === BonusSystems.CODE) return;
    const captcha = showRecaptcha(RecaptchaActions.PASSWORD_REGISTER, { phone, password, authVariant });
    if (!recaptchaParams) {
      dispatch(captcha);
      return;
    }
    const { fail, tell } = dispatch(followAttempt(password !== undefined));
    try {
      if (password === undefined) {
        dispatch(setAuthAction(AuthActions.SIGNUP));
        const request = verifyMainContact(phone, true, recaptchaParams, authVariant);
        await dispatch(receiveCode(request, captcha, phone, authVariant));
        return;
      }
      // Stays until the guest has left the login: what follows is his way into the application.
      dispatch(showAuthLoader());
      const refusal = await dispatch(enterByCode(phone, register(phone, password)));
      const { wrongCode } = signInResults;
      if (refusal?.code === wrongCode) dispatch(refuseCode({ code: wrongCode, textMessage: 'Invalid code' }));
      else if (refusal) dispatch(refuseCode(refusal));
      tell(hideRecaptcha());
    } catch (error) {
      fail(error);
      onError('register exception', messageOf(error));
    }
  });

/** Signs the guest in by a code in place of his password. */
export const recoverPassword = ({ phone, code, recaptchaParams, authVariant }: CodeSignIn): AppThunk =>
  outlivesRestaurant(async (dispatch) => {
    if (!phone) throw new Error('ResetPassword login is required');
    const captcha = showRecaptcha(RecaptchaActions.PASSWORD_RECOVER, { phone, authVariant });
    if (!recaptchaParams) {
      dispatch(captcha);
      return;
    }
    const { fail, tell } = dispatch(followAttempt(code !== undefined));
    try {
      if (code === undefined) {
        const request = verifyMainContact(phone, false, recaptchaParams, authVariant);
        const refusal = await dispatch(receiveCode(request, captcha, phone, authVariant));
        if (refusal) logError('recover password default error', refusal.code);
        return;
      }
      dispatch(showAuthLoader());
      const refusal = await dispatch(enterByCode(phone, resetUserPassword(phone, code)));
      if (refusal) {
        dispatch(refuseCode(refusal));
        logError('recover password default 2 error', refusal.code);
        dispatch(hideAuthLoader());
      }
      tell(hideRecaptcha());
    } catch (error) {
      fail(error, signInResults.unknown);
      logError('recover password exception', messageOf(error));
    }
  });

/** Asks for a code to the number that the guest wants to have from now on. */
export const changePhone = ({ phone, recaptchaParams, authVariant }: CodeRequest): AppThunk =>
  outlivesRestaurant(async (dispatch) => {
    const captcha = showRecaptcha(RecaptchaActions.CHANGE_PHONE, { phone, authVariant });
    if (!recaptchaParams) {
      dispatch(captcha);
      return;
    }
    const { fail } = dispatch(followAttempt());
    try {
      const request = verifyMainContact(phone, true, recaptchaParams, authVariant);
      await dispatch(receiveCode(request, captcha, phone, authVariant));
    } catch (error) {
      fail(error);
      onError('change phone error:', messageOf(error));
    }
  });

/**
 * Gives the guest the new number, if the code is right. The profile tells which number he has then. Its screen has
 * opened meanwhile, so a refusal is told above whatever he sees.
 */
export const changeMainContactPhoneNumber =
  (phone: string, code: string): AppThunk =>
  async (dispatch) => {
    const tell = (error: AuthErrorInfo) => showErrorMessage(authErrorText(error, phone));
    try {
      const result = await dispatch(answerToGuest(changeMainContact(phone, code)));
      const { error } = outcomeOf(result);
      if (error.code !== signInResults.success) tell(error);
      if (result.status === 200) await dispatch(getProfile());
    } catch (error) {
      tell({ code: signInResults.exception, textMessage: messageOf(error) });
      log('error: changeMainContactPhoneNumber', messageOf(error));
    }
  };

/** The password that the guest chooses in the cabinet. */
export const changeAuthPassword = (newPassword: string, newPasswordRepeat: string): AppThunk =>
  outlivesRestaurant(async (dispatch, getState) => {
    const isSameGuest = followGuest(getState);
    // He has read that it failed, and would sign in with the old one.
    const correct = (late: ServerResult) => {
      const isChanged = outcomeOf(late).error.code === signInResults.success;
      if (isChanged && isSameGuest()) showSuccessMessage(Theme.dictionary.cabinet.passwordChanged);
    };
    dispatch({ type: 'CABINET_CHANGE_PASSWORD_START' });
    try {
      const { status, data } = await answerInTime(changePassword(newPassword, newPasswordRepeat), correct);
      const { code, message } = asRecord(asRecord(data).error);
      if (status === 200 && code === signInResults.success) {
        dispatch({ type: 'CABINET_CHANGE_PASSWORD_SUCCESS' });
      } else {
        dispatch({ type: 'CABINET_CHANGE_PASSWORD_ERROR', payload: text(message) });
      }
    } catch (error) {
      dispatch({ type: 'CABINET_CHANGE_PASSWORD_ERROR', payload: messageOf(error) });
    }
  });

/** The server hasn't believed the captcha: the visible one is next. Who has left meanwhile wants none. */
const askOnceMore =
  (captcha: AppAction): AppThunk<void> =>
  (dispatch, getState) => {
    if (!getState().recaptcha.showRecaptcha) return;
    dispatch(showRecaptchaV2());
    dispatch(captcha);
  };

/**
 * Waits for a code to be sent, which opens the screen that takes it, also when the guest has been told that there is
 * no answer. Resolves with the reason when there is none.
 * @param captcha what the guest is asked for when the server hasn't believed the first one
 */
const receiveCode =
  (
    request: Promise<ServerResult>,
    captcha: AppAction,
    phone: string,
    authVariant: number | undefined,
  ): AppThunk<Promise<AuthErrorInfo | undefined>> =>
  async (dispatch) => {
    const { tell } = dispatch(followAttempt());
    const inTime = answerInTime(request, (late) => {
      const { error, answer } = outcomeOf(late);
      if (error.code === signInResults.success) dispatch(codeSent(phone, authVariant, answer));
    });
    const { error, answer } = outcomeOf(await inTime);
    if (error.code === signInResults.recaptchaV3Error) {
      tell(askOnceMore(captcha));
      return undefined;
    }
    if (error.code !== signInResults.success) {
      tell(setAuthError(error));
      tell(hideRecaptcha());
      return error;
    }
    tell(hideRecaptcha());
    dispatch(codeSent(phone, authVariant, answer));
    return undefined;
  };

function codeSent(phone: string, authVariant: number | undefined, answer: unknown): AppAction {
  const { CodeLength, TelegramBotRedirectionUri } = asRecord(answer);
  return {
    type: 'AUTH_FORM_ON_VERIFY_PHONE_SENT_CODE_SUCCESS',
    payload: {
      resendCodeAvailableAfter: Date.now() + NEXT_CODE,
      passwordLength: codeLength(CodeLength),
      showCodeInput: true,
      codeInputData: { phone, authVariant, authVariantRedirect: asText(TelegramBotRedirectionUri) },
    },
  };
}

function codeLength(sent: unknown): number {
  const length = number(sent) ?? CODE_LENGTH;
  return Number.isInteger(length) && length > 0 && length <= LONGEST_CODE ? length : CODE_LENGTH;
}

/** Waits for the server to accept what the guest has typed. When it does so too late, it counts all the same. */
const answerToGuest =
  (request: Promise<ServerResult>): AppThunk<Promise<ServerResult>> =>
  (dispatch) =>
    answerInTime(request, (late) => {
      if (read(late).error.code === signInResults.success) dispatch(getProfile());
    });

/**
 * When the server has let the guest in, his profile signs him in here too, and the screens go on by themselves.
 * Resolves with the reason when he isn't signed in.
 * @param answer how the server has answered
 */
const enter =
  (answer: AuthErrorInfo): AppThunk<Promise<AuthErrorInfo | undefined>> =>
  async (dispatch) => {
    if (answer.code !== signInResults.success) return answer;
    const isSignedIn = await answerInTime(dispatch(getProfile())).catch(() => false);
    if (isSignedIn) return undefined;
    return { code: signInResults.exception, textMessage: Theme.dictionary.auth.getProfileRequestError };
  };

/**
 * The same for a code that the guest has typed. It works once: when the answer gets lost, the request is repeated, by
 * the browser or by the guest, and refused. His profile then tells that he is in.
 */
const enterByCode =
  (phone: string, request: Promise<ServerResult>): AppThunk<Promise<AuthErrorInfo | undefined>> =>
  async (dispatch) => {
    try {
      const { error } = outcomeOf(await dispatch(answerToGuest(request)));
      const isIn = error.code !== signInResults.success && (await dispatch(findSignedIn(phone)));
      return isIn ? undefined : await dispatch(enter(error));
    } catch (error) {
      const isLost = error instanceof RequestError && error.status === undefined;
      if (isLost && (await dispatch(findSignedIn(phone)))) return undefined;
      throw error;
    }
  };

/** Signs the owner of the phone in here, if the server has let him in already. */
const findSignedIn =
  (phone: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const response = await answerInTime(requestProfile()).catch(() => undefined);
    const profile = convertProfile(asRecord(asRecord(response?.data).answer));
    const isOwner = phone === `${getPhoneCountryCode()} ${profile.phone}`;
    return isOwner && dispatch(getProfile(response));
  };

/** The code's screen ends the loader when it closes: whoever has left it hears nothing of the code. */
const refuseCode =
  (error: AuthErrorInfo): AppThunk<void> =>
  (dispatch, getState) => {
    if (getState().auth.authLoading) dispatch(setAuthError(error));
  };

/**
 * Gives the ways to tell the guest how it went, which lead nowhere once he has left: he may be trying anew. What waits
 * for the captcha is another thing each time.
 * @param isCodeTyped the server is to check a code
 */
const followAttempt =
  (isCodeTyped = false): AppThunk<{ tell: AppDispatch; fail: (error: unknown, code?: number) => void }> =>
  (dispatch, getState) => {
    const { recaptchaData } = getState().recaptcha;
    const tell = bind(dispatch, getState, () => getState().recaptcha.recaptchaData === recaptchaData);
    const fail = (error: unknown, code: number = signInResults.exception) => {
      const failure = { code, textMessage: messageOf(error) };
      if (isCodeTyped) dispatch(refuseCode(failure));
      else tell(setAuthError(failure));
      tell(hideRecaptcha());
    };
    return { tell, fail };
  };

interface Outcome {
  readonly error: AuthErrorInfo;
  readonly answer?: unknown;
}

const outcomeOf = (result: ServerResult): Outcome =>
  result.status === 200 ? read(result) : { error: { code: signInResults.networkError } };

/** What is no answer counts as none: the guest reads the same sentence. */
function read({ data }: ServerResult): Outcome {
  if (!isRecord(data) || !isRecord(data.error)) throw new RequestError();
  return data;
}
