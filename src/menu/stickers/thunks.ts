import type { ServerResult } from '../../core/server/types';
import type { AppThunk } from '../../store/types';

/** The stickers that products carry on their pictures. */
export const getStickers =
  (_response: ServerResult): AppThunk<void> =>
  () => {};
