import type { AppThunk } from '../store/types';
import { resetAuthError } from './actions';
import type { AuthActionKind } from './types';

/** What the guest is about to do. The last attempt's error has nothing to say about it. */
export const setAuthAction =
  (payload: AuthActionKind): AppThunk<void> =>
  (dispatch) => {
    dispatch(resetAuthError());
    dispatch({ type: 'AUTH_FORM_SET_AUTH_ACTION', payload });
  };
