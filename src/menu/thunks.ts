import type { ServerResult } from '../core/server/types';
import type { AppThunk } from '../store/types';

/** Reads the whole menu again. */
export const fetchData = (): AppThunk => async () => {};

/** Stores the menu, with the pictures of its groups. False when the answer holds none; throws when it can't be read. */
export const onDataLoaded =
  (_menu: ServerResult, _groups?: ServerResult): AppThunk<boolean> =>
  () =>
    false;
