import type { AppThunk } from '../../store/types';

/** The messages that the restaurant has sent to its guests. */
export const getApiNotifications = (): AppThunk => async () => {};
