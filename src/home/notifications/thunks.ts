import { onError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import type { PushNotice } from '../../core/push/NotificationService';
import type { AppThunk } from '../../store/types';
import { showLocalNotification } from '../../theme/flashMessages';

/** The messages that the restaurant has sent to its guests. */
export const getApiNotifications = (): AppThunk => async () => {};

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
