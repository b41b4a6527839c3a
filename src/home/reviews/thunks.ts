import type { ServerResult } from '../../core/server/types';
import type { AppThunk } from '../../store/types';

/** What a review may be about. */
export const getReviewSubjects =
  (_response?: ServerResult): AppThunk =>
  async () => {};
