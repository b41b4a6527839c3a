import type { ServerResult } from '../../core/server/types';
import type { AppThunk } from '../../store/types';

/** The birthday present that the guest has chosen. */
export const getSelectedPresent =
  (_response?: ServerResult): AppThunk =>
  async () => {};
