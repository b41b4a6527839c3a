import type { AppAction } from '../../store/types';
import type { AppNotificationState } from './types';

const initialState: AppNotificationState = {};

export function appNotification(state = initialState, _action: AppAction): AppNotificationState {
  return state;
}
