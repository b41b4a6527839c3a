import { globals } from '../core/globals';
import { restaurantSettingsSelector } from '../store/selectors';
import type { RootState } from '../store/types';
import type { UserProfile } from './types';

/** The guest is signed in. */
export const authSelector = (state: RootState): boolean => state.cabinet.auth;

export const userProfileSelector = (state: RootState): UserProfile => state.cabinet.profile;

/** The guest's balance; -1 when it couldn't be had. */
export const userPointsSelector = ({ cabinet }: RootState): number =>
  cabinet.points[globals.pointsTypes.PointsCommon ?? 2] ?? 0;

export const isPointsLoadedSelector = ({ cabinet }: RootState): boolean => cabinet.balanceLoaded;
export const isPointsLoadingInProgressSelector = ({ cabinet }: RootState): boolean => cabinet.pointsLoading;
export const pointsErrorSelector = ({ cabinet }: RootState): string | null => cabinet.pointsError;

export const cabinetQRCodeSelector = ({ cabinet }: RootState) => cabinet.qrCode;

/** Waiters of this restaurant know guests by a code. */
export const zuvaDuzozaEnabledSelector = (state: RootState): boolean =>
  restaurantSettingsSelector(state)?.QRAuthorizationEnabled ?? false;
