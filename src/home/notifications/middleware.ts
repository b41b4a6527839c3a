import type { AppMiddleware } from '../../store/types';
import { getApiNotifications, markNotificationsViewed } from './thunks';

/** Reads the notifications anew where there may be others now: they depend on who the guest is. */
export const notificationsMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    const refresh = async () => {
      if (getState().application.dataLoaded) await dispatch(getApiNotifications());
    };
    switch (action.type) {
      case 'ON_NOTIFICATION_SCREEN_OPEN':
        return dispatch(markNotificationsViewed()).then(() => {
          next(action);
          return refresh();
        });
      case 'GET_PROFILE_SUCCESS': {
        const result = next(action);
        refresh();
        return result;
      }
      case 'LOGOUT_SUCCESS': {
        const result = next(action);
        dispatch(getApiNotifications());
        return result;
      }
      default:
        return next(action);
    }
  };
