import type { ServerResult } from '../../core/server/types';
import type { AppThunk } from '../../store/types';

/** The birthday present that the guest has chosen. */
export const getSelectedPresent =
  (_response?: ServerResult): AppThunk =>
  async () => {};

/** Which presents the guest may choose for his birthday. */
export const getBirthdayPresents = (): AppThunk => async () => {};
