import { AppConfigService } from '../../core/AppConfigService';
import { CacheService } from '../../core/CacheService';
import { globals } from '../../core/globals';
import { asText } from '../../core/outsideData';
import { ConfigurationProvider } from '../../core/server/ConfigurationProvider';
import {
  generateSession,
  getEnumByName,
  readTimeDiff,
  getUserTimeDiff as requestTimeDiff,
} from '../../core/server/calls/start';
import type { ServerResult } from '../../core/server/types';
import { restart } from '../../platform/restart';
import { Theme } from '../../theme/Theme';
import { outlivesRestaurant } from '../restaurantWork';
import type { AppThunk } from '../types';

const cache = CacheService.getInstance();

/** A session belongs to the server that gave it: servers that support staff try have records of their own. */
function sessionOwner(): string | undefined {
  const provider = ConfigurationProvider.getInstance();
  return provider.isDebugWithCustomConfig() ? provider.serverConfig.domain : undefined;
}

/** The session of the last run, or else a new one, which is kept for the runs to come. Nothing when there is none. */
export async function getSession(): Promise<string | undefined> {
  const owner = sessionOwner();
  const last = await cache.getSession(owner);
  if (last) return last;
  try {
    const session = asText((await generateSession()).data.answer);
    // A second try may have been faster, and the guest's cart lies there by now.
    const meanwhile = await cache.getSession(owner);
    if (meanwhile) return meanwhile;
    if (session) await cache.cacheSession(session, owner);
    return session || undefined;
  } catch {
    return undefined;
  }
}

/** From now on requests go out with the device's session, if one can be had. */
export async function takeSession(): Promise<string | undefined> {
  const session = await getSession();
  if (session) globals.api = { ...globals.api, session };
  return session;
}

export const removeUserSession = () => cache.clearSession(sessionOwner());

/** Forgets the guest on this device, also without a network: the next start takes him for one who has signed out. */
export const dropSession = (): AppThunk => async () => {
  // A full device takes no note, but gives up what it holds.
  await Promise.all([cache.cacheIsLeaving(true), removeUserSession()]);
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

/** Reads the remote configuration again, which may also bring another language. */
export const updateConfig = (): AppThunk =>
  outlivesRestaurant(async (dispatch) => {
    const config = AppConfigService.getInstance();
    const inForce = () => JSON.stringify([config.sent, Theme.activeLanguage]);
    const before = inForce();
    await config.updateConfigFromServer();
    if (inForce() !== before) dispatch({ type: 'SETTINGS_CHANGED' });
  });

/** What the server calls its points and ways to pay. */
export const getEnums = (): AppThunk => async (dispatch) => {
  const [pointEnums, paymentTypes] = await Promise.all([
    getEnumByName('PointsType'),
    getEnumByName('PaymentType'),
  ]);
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
