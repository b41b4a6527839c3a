import type { AppThunk } from '../store/types';

/** Reads the whole menu again. */
export const fetchData = (): AppThunk => async () => {};
