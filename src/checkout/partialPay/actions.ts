import type { AppAction } from '../../store/types';

export type PartialPayAction = { type: 'BONUS_SYSTEM_UPDATE_USER_PARTIAL_POINTS_INFO' };

export const updateUserPartialPointsInfo = (): AppAction => ({
  type: 'BONUS_SYSTEM_UPDATE_USER_PARTIAL_POINTS_INFO',
});
