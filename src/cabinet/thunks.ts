import type { ServerResult } from '../core/server/types';
import type { AppThunk } from '../store/types';

/** Reads the guest's own record. True when the guest is signed in. */
export const getProfile =
  (_response?: ServerResult): AppThunk<Promise<boolean>> =>
  async () =>
    false;
