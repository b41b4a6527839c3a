import type { AppThunk } from '../../store/types';

/** Whether the cart earns a choice of several gifts. */
export const checkMultipleGiftsState = (): AppThunk => async () => {};
