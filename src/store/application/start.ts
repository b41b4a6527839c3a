import type { AppThunk } from '../types';

/** The way from the start screen to the choice of a restaurant. */
export const initialize =
  (_skipChecks = false): AppThunk =>
  async () => {};
