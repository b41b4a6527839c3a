import type { RootState } from '../store/types';
import type { UserProfile } from './types';

/** The guest is signed in. */
export const authSelector = (state: RootState): boolean => state.cabinet.auth;

export const userProfileSelector = (state: RootState): UserProfile => state.cabinet.profile;
