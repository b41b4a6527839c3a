import type { ServerResult } from '../../core/server/types';
import type { AppThunk } from '../../store/types';

/** The gifts that come with an order's sum. */
export const fetchGifts =
  (_response?: ServerResult): AppThunk =>
  async () => {};
