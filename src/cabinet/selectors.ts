import type { RootState } from '../store/types';

/** The guest is signed in. */
export const authSelector = (state: RootState): boolean => state.cabinet.auth;
