import type { AppThunk } from '../../store/types';

/** Cutlery, sauces and the like that the restaurant offers with the cart. */
export const fetchAdditionalProducts = (): AppThunk => async () => {};
