import { fetchAddresses } from '../addresses/thunks';
import { fullResetAuthForms } from '../auth/form/actions';
import { fetchClientState } from '../cart/clientState/thunks';
import { emptyLeftForm } from '../checkout/orderData/thunks';
import { recallOrder } from '../checkout/placing/keepOrder';
import { getLastOrderInfo } from '../checkout/thunks';
import { CacheService } from '../core/CacheService';
import { Injector } from '../core/Injector';
import { logError, onError } from '../core/logging';
import { asRecord, isRecord, messageOf, text } from '../core/outsideData';
import { AnalyticsService } from '../core/reporting/AnalyticsService';
import { expectSuccess } from '../core/server/answer';
import { answerInTime } from '../core/server/answerInTime';
import { againIfLost } from '../core/server/askAgain';
import {
  cabinetLogout,
  deleteAccount as requestDeletion,
  getProfile as requestProfile,
  saveProfile as sendProfile,
} from '../core/server/calls/cabinet';
import type { ServerResult } from '../core/server/types';
import { forgetAccountFavorites, getFavoritesProducts } from '../menu/favorites/thunks';
import { alert } from '../platform/alert';
import { takeSession } from '../store/application/thunks';
import { beginWork } from '../store/restaurantWork';
import { restaurantStageSelector } from '../store/selectors';
import type { AppThunk } from '../store/types';
import { showErrorMessage, showSuccessMessage } from '../theme/flashMessages';
import { Theme } from '../theme/Theme';
import { resetUserAuthCache } from './actions';
import { getBirthdayPresents } from './birthday/thunks';
import { followGuest } from './followGuest';
import { getPointsRecursive } from './points/thunks';
import { convertProfile, profileChanges } from './profile';
import { dropOldQrCode } from './qr/qrCode';
import { getRanks } from './ranks/thunks';
import { authSelector, userProfileSelector } from './selectors';
import type { UserProfile } from './types';

/**
 * Reads the guest's own record, and what else belongs to him. True when the guest is signed in.
 * @param response the server's answer, when it is there already
 */
export const getProfile =
  (response?: ServerResult): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { wait } = beginWork(dispatch, getState);
    const isSameGuest = followGuest(getState);
    try {
      if (!response) dispatch({ type: 'GET_PROFILE_START' });
      const { status, data } = response ?? (await wait(againIfLost(requestProfile)));
      // He would be signed in again.
      if (!isSameGuest()) return false;
      if (status !== 200) {
        onError('getProfileError', `request status != 200: ${JSON.stringify(data)}`);
        return false;
      }
      if (data.error.code !== 0) {
        await dropOldQrCode();
        return false;
      }
      if (!isRecord(data.answer)) throw new Error('The server sent no profile');
      const profile = convertProfile(data.answer);
      await dropOldQrCode(profile.userId);
      const signedIn = await CacheService.getInstance().getIsSignedIn();
      if (!isSameGuest()) return false;

      // Whoever signs in while another guest is signed in finds nothing of him. Another tab may have seen to it already.
      const { userId = profile.userId } = userProfileSelector(getState());
      if (userId !== profile.userId) dispatch(resetUserAuthCache(signedIn === profile.userId));
      dispatch({ type: 'GET_PROFILE_SUCCESS', payload: profile });
      CacheService.getInstance().cacheIsSignedIn(profile.userId ?? true);
      Injector.get(AnalyticsService).setUserProfile(profile);
      dispatch(fetchAddresses(true));
      dispatch(getPointsRecursive());
      dispatch(getRanks());
      dispatch(getBirthdayPresents());
      dispatch(getFavoritesProducts());
      return true;
    } catch (error) {
      dispatch({ type: 'GET_PROFILE_ERROR', error });
      return false;
    }
  };

export const saveProfile =
  (profile: UserProfile): AppThunk =>
  async (dispatch, getState) => {
    const isSameGuest = followGuest(getState);
    const { basic, cabinet } = Theme.dictionary;
    const fail = (message?: string) => {
      if (!isSameGuest()) return;
      dispatch({ type: 'SAVE_PROFILE_ERROR' });
      alert(cabinet.profileSavingError, message, [{ text: basic.ok.toUpperCase() }]);
    };
    dispatch({ type: 'SAVE_PROFILE_START' });
    const cache = CacheService.getInstance();
    // Signing out has failed before, and he stays after all.
    if ((await cache.getIsLeaving()) === profile.userId && (await whyForgotten()) === false) {
      await cache.cacheIsLeaving(false);
    }
    await dispatch(followSignOut());
    if (!isSameGuest()) return;
    try {
      const request = profileChanges(profile);
      // An answer that comes too late may tell of a change all the same.
      const { data } = await answerInTime(sendProfile(request), () => {
        if (isSameGuest()) dispatch(getProfile());
      });
      if (!isSameGuest()) return;
      if (data.error?.code !== 0 || !isRecord(data.answer)) {
        logError('error on saving user profile', { request, response: data });
        fail();
        return;
      }
      dispatch(getBirthdayPresents());
      dispatch({ type: 'SAVE_PROFILE_SUCCESS', payload: convertProfile(data.answer) });
      showSuccessMessage(cabinet.profileUpdated, 1000);
    } catch {
      fail(basic.tryAgain);
    }
  };

/** Signs the guest out. When the server refuses, he stays signed in, and on a device of others he must know it. */
export const logout = (): AppThunk => async (dispatch, getState) => {
  const isSameGuest = followGuest(getState);
  const goOn = async () => {
    // Who has pressed twice may be back by the second answer, and so may somebody else.
    if (isSameGuest()) await dispatch(goOnSignedOut());
  };
  const take = (response: ServerResult) => {
    expectSuccess(response);
    return goOn();
  };
  const cache = CacheService.getInstance();
  try {
    // Should he close the page before the answer, the next start does what is left to do.
    await cache.cacheIsLeaving(userProfileSelector(getState()).userId ?? true);
    await take(await answerInTime(cabinetLogout(), take));
  } catch (error) {
    logError('logout error', messageOf(error));
    const reason = await whyForgotten();
    if (typeof reason === 'string') {
      await goOn();
      return;
    }
    if (reason === false) cache.cacheIsLeaving(false);
    if (isSameGuest()) alert(Theme.dictionary.cabinetNav.logoutError);
  }
};

const goOnSignedOut =
  (isElsewhere = false): AppThunk =>
  async (dispatch) => {
    await dispatch(forgetGuest(isElsewhere));
    await dispatch(fetchClientState());
    dispatch(fullResetAuthForms());
  };

/**
 * The tabs of a browser share the guest's session: once he has signed out in one, the others show nothing of him, and
 * are those of whoever has signed in there since.
 */
export const followSignOut = (): AppThunk => async (dispatch, getState) => {
  const isSameGuest = followGuest(getState);
  const { userId } = userProfileSelector(getState());
  const cache = CacheService.getInstance();
  const isReady = restaurantStageSelector(getState()) === 'ready';
  // He may have signed out at another restaurant there.
  if (isReady) dispatch(emptyLeftForm());
  if (!userId) {
    // He has signed in there.
    const isKnown = authSelector(getState()) || !isReady;
    if (isKnown || !(await cache.getIsSignedIn())) return;
    // With his own session: in this one the last guest may still be signed in.
    await takeSession();
    await dispatch(getProfile());
    await dispatch(fetchClientState());
    return;
  }
  // He has closed the other one before the answer.
  if ((await cache.getIsLeaving()) === userId) return dispatch(logout());
  const signedIn = await cache.getIsSignedIn();
  if (signedIn === undefined || signedIn === userId || !isSameGuest()) return;
  // A guest who has left in a hurry has left his session behind too.
  await takeSession();
  if (!signedIn) {
    await dispatch(goOnSignedOut(true));
    return;
  }
  // It may be himself all the same: each restaurant has its own ids.
  if (!(await dispatch(getProfile())) && isSameGuest()) dispatch(resetUserAuthCache(true));
  if (!isSameGuest()) await dispatch(fetchClientState());
};

/** In the server's answers: it doesn't know who the guest is. */
const NOT_SIGNED_IN = 8192;

/** What the server says when it doesn't know the guest any more. False when it does, undefined when it can't be asked. */
async function whyForgotten(): Promise<string | false | undefined> {
  try {
    const { code, message } = asRecord((await answerInTime(requestProfile())).data.error);
    return code === NOT_SIGNED_IN && text(message);
  } catch {
    return undefined;
  }
}

/** The server forgets guests after a while. One who went on as if it hadn't would order without his points. */
export const checkSignedIn = (): AppThunk => async (dispatch, getState) => {
  const { userId } = userProfileSelector(getState());
  if (!userId) return;
  const isSameGuest = followGuest(getState);
  const reason = await whyForgotten();
  const isLeaving = (await CacheService.getInstance().getIsLeaving()) === userId;
  if (typeof reason !== 'string' || !isSameGuest()) return;
  showErrorMessage(reason || Theme.dictionary.auth.getProfileRequestError);
  // His order and what he has said of it stay, unless he has left.
  await dispatch(goOnSignedOut(!isLeaving));
  dispatch(getLastOrderInfo());
  dispatch(recallOrder());
};

export const deleteAccount = (): AppThunk => async (dispatch, getState) => {
  const isSameGuest = followGuest(getState);
  const { deleteAccountError, deleteAccountSuccess } = Theme.dictionary.cabinet;
  const goOn = async () => {
    if (!isSameGuest()) return;
    await dispatch(forgetGuest());
    showSuccessMessage(deleteAccountSuccess);
    dispatch(fetchClientState());
  };
  const fail = (reason: string) => {
    if (isSameGuest()) showErrorMessage([deleteAccountError, reason].filter(Boolean).join(': '));
  };
  const take = async ({ data }: ServerResult) => {
    const { answer, error } = asRecord(data);
    const { code, message } = asRecord(error);
    if (code === 0 && answer) return goOn();
    fail(text(message));
    // One whom the server has forgotten must sign in before he tries again.
    await dispatch(checkSignedIn());
  };
  try {
    // The account is gone all the same when the answer comes late.
    await take(await answerInTime(requestDeletion(), take));
  } catch (error) {
    logError('Delete account error', messageOf(error));
    if (typeof (await whyForgotten()) === 'string') await goOn();
    else fail(messageOf(error));
  }
};

/** What of him is on the device, in the store and in the order form that the server keeps with the session. */
export const forgetGuest =
  (isElsewhere?: boolean): AppThunk =>
  async (dispatch) => {
    const cache = CacheService.getInstance();
    if (!isElsewhere) await cache.cacheIsLeaving(true);
    await Promise.all([dropOldQrCode(), cache.cacheIsSignedIn(false)]);
    dispatch({ type: 'REQUEST_QR_CODE_VALUE_START' });
    dispatch(resetUserAuthCache(isElsewhere));
    dispatch(forgetAccountFavorites());
  };
