import type { ServerResult } from '../../core/server/types';
import type { AppThunk } from '../../store/types';

/** The discounts that run for a limited time. */
export const getDiscountAggregatorInfo =
  (_response?: ServerResult): AppThunk =>
  async () => {};
