import type { ServerResult } from '../../core/server/types';
import type { AppThunk } from '../../store/types';

/** The products that are sold for points. */
export const getPresents =
  (_response?: ServerResult): AppThunk =>
  async () => {};

/** The guest's points. The loyalty system may take a while to count them. */
export const getPointsRecursive = (): AppThunk => async () => {};
