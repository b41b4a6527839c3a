import type { AppThunk } from '../../store/types';

/** The addresses that the server keeps for a guest's account. */
export const getAddressList = (): AppThunk => async () => {};
