import type { AppThunk } from '../../store/types';

/** Brings together the favourite products saved on the device and on the server. */
export const getFavoritesProducts = (): AppThunk => async () => {};
