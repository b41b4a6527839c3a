import { followGuest, guestWork } from '../../cabinet/followGuest';
import { authSelector } from '../../cabinet/selectors';
import { CacheService } from '../../core/CacheService';
import { logError, onError, serverLog } from '../../core/logging';
import { flag, messageOf, number, text, type UnknownRecord } from '../../core/outsideData';
import type { PushNotice } from '../../core/push/NotificationService';
import { expectSuccess, optionalEntries } from '../../core/server/answer';
import { getNotifications, sendViewedNotifications } from '../../core/server/calls/content';
import type { AppThunk, RootState } from '../../store/types';
import { showLocalNotification } from '../../theme/flashMessages';
import { updateReducerNotificationsViewedDate } from './actions';
import { allApiNotificationsSelector } from './selectors';
import type { ApiNotification } from './types';

interface FetchedNotifications {
  /** The newest first. */
  payload: readonly ApiNotification[];
  isFailed: boolean;
}

function readNotification({ Body, Created, ID, Public, Title, Viewed }: UnknownRecord) {
  const id = text(ID) || number(ID)?.toString();
  return id
    ? {
        ID: id,
        Title: text(Title),
        Body: text(Body),
        Created: number(Created) ?? 0,
        Public: flag(Public),
        Viewed: Viewed === true,
      }
    : undefined;
}

/** Undefined where the server has nothing to say, which changes nothing. */
async function fetchApiNotifications(getState: () => RootState): Promise<FetchedNotifications | undefined> {
  const known = allApiNotificationsSelector(getState());
  try {
    const response = await getNotifications();
    if (response.status !== 200) return undefined;
    const list = optionalEntries('notifications', expectSuccess(response), readNotification);
    return { payload: [...list].sort((a, b) => b.Created - a.Created), isFailed: false };
  } catch (error) {
    logError('fetchApiNotificationsError', messageOf(error));
    // A phone that wakes up asks several times, and the first question may get lost.
    const isAnsweredElsewhere = allApiNotificationsSelector(getState()) !== known;
    return isAnsweredElsewhere ? undefined : { payload: [], isFailed: true };
  }
}

/** The messages that the restaurant has sent to its guests. */
export const getApiNotifications = (): AppThunk =>
  guestWork(async (dispatch, getState) => {
    const fetched = await fetchApiNotifications(getState);
    if (fetched) dispatch({ type: 'SET_API_NOTIFICATIONS', ...fetched });
  });

/** All that the restaurant has sent until now has been seen. */
export const markNotificationsViewed = (): AppThunk => async (dispatch, getState) => {
  const [newest] = allApiNotificationsSelector(getState());
  if (!newest) return;
  const isSameGuest = followGuest(getState);
  if (authSelector(getState())) {
    try {
      expectSuccess(await sendViewedNotifications());
    } catch (error) {
      const message = messageOf(error) || 'Unknown message';
      serverLog('ON_NOTIFICATION_SCREEN_OPEN set viewed notifications request is failed', message);
    }
  }
  const fetched = await fetchApiNotifications(getState);
  if (!isSameGuest()) return;
  if (fetched) dispatch({ type: 'SET_API_NOTIFICATIONS', ...fetched });
  const date = Math.max(newest.Created, fetched?.payload[0]?.Created ?? 0);
  CacheService.getInstance().cacheViewedNotificationDate(date);
  dispatch(updateReducerNotificationsViewedDate(date));
};

/** A push message has arrived: it may stand in the list by now, and a guest who looks at the screen is shown it. */
export const onForegroundNotification =
  ({ title, body = '' }: PushNotice): AppThunk =>
  async (dispatch) => {
    try {
      await dispatch(getApiNotifications());
      if (title) showLocalNotification(title, body);
    } catch (error) {
      onError('onForegroundNotification', messageOf(error));
    }
  };
