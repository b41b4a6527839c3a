import type { UserProfile } from './types';

export type CabinetAction = { type: 'GET_PROFILE_SUCCESS' | 'SAVE_PROFILE_SUCCESS'; payload: UserProfile };
