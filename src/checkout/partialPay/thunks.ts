import type { AppThunk } from '../../store/types';

/** The guest pays none of the order with points. */
export const resetPartialPayUsedPoints = (): AppThunk => async () => {};
