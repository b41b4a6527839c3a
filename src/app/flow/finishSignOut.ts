import { fullResetAuthForms } from '../../auth/form/actions';
import { forgetGuest } from '../../cabinet/thunks';
import { CacheService } from '../../core/CacheService';
import { globals } from '../../core/globals';
import { removeUserSession, takeSession } from '../../store/application/thunks';
import type { AppThunk } from '../../store/types';

/**
 * Many close the page with the press on "Выйти", or go to another restaurant. What the restaurants have heard of it nobody
 * knows, so all that they hold of the guest stays behind with his session.
 */
export const finishSignOut = (): AppThunk => async (dispatch) => {
  const cache = CacheService.getInstance();
  if (!(await cache.getIsLeaving())) return;
  await removeUserSession();
  globals.api = { ...globals.api, session: undefined };
  await takeSession();
  await dispatch(forgetGuest());
  dispatch(fullResetAuthForms());
  await cache.cacheIsLeaving(false);
};
