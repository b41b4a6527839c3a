import { CacheService } from '../../core/CacheService';
import { globals } from '../../core/globals';
import { asText } from '../../core/outsideData';
import {
  generateSession,
  getEnumByName,
  readTimeDiff,
  getUserTimeDiff as requestTimeDiff,
} from '../../core/server/calls/start';
import type { ServerResult } from '../../core/server/types';
import { restart } from '../../platform/restart';
import type { AppThunk } from '../types';

const cache = CacheService.getInstance();

/** Gets a new session and keeps it for the runs to come. Without an answer there is none. */
export async function createSession(): Promise<string | undefined> {
  try {
    const session = asText((await generateSession()).data.answer);
    if (session) await cache.cacheSession(session);
    return session || undefined;
  } catch {
    return undefined;
  }
}

export const removeUserSession = async (): Promise<boolean> => (await cache.clearSession()) === true;

/** Forgets the guest on this device, also without a network: the next start asks for a new session. */
export const dropSession = (): AppThunk => async () => {
  await removeUserSession();
  await restart();
};

/** Debug mode outlives the run, for a day. Leaving it also leaves the server that it had chosen. */
export const setDebugMode =
  (isOn: boolean): AppThunk<void> =>
  (dispatch) => {
    cache.cacheIsDebugMode(isOn);
    if (!isOn) cache.cacheDebugServerConfig();
    dispatch({ type: 'SET_DEBUG_MODE', payload: isOn });
  };

/** What the server calls its points and ways to pay. */
export const getEnums = (): AppThunk => async (dispatch) => {
  const pointEnums = await getEnumByName('PointsType');
  const paymentTypes = await getEnumByName('PaymentType');
  globals.pointsTypes = pointEnums ?? { PointsCommon: 2 };
  globals.paymentTypes = paymentTypes ?? {};
  dispatch({ type: 'GET_POINTS_ENUMS_SUCCESS', pointEnums });
};

/** @param response what the server said about its clock, when that has been asked already */
export const getUserTimeDiff =
  (response?: ServerResult): AppThunk =>
  async (dispatch) => {
    try {
      const diff = readTimeDiff(response ?? (await requestTimeDiff()));
      if (diff) dispatch({ type: 'USER_TIME_DIFF_SUCCESS', diff });
    } catch {
      // The device's own clock does until the next start.
    }
  };
