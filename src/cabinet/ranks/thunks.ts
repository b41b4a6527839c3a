import type { AppThunk } from '../../store/types';

/** The loyalty ranks, and the one that the guest has reached. */
export const getRanks = (): AppThunk => async () => {};
