import type { AppMiddleware } from '../../store/types';
import { authSelector } from '../selectors';
import { getBirthdayPresents } from './thunks';

/** Follows each reading of the cart: limits and presents depend on what is in it. */
export const bdayMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    if (action.type !== 'UPDATE_BDAY_PRESENTS') return next(action);
    return authSelector(getState()) ? dispatch(getBirthdayPresents()) : undefined;
  };
