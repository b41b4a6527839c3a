import { Metrica } from '../../core/reporting/Metrica';
import type { AppMiddleware } from '../../store/types';

const metrica = new Metrica();

/** Reports a guest's profile whenever it was read or saved. */
export const metricaMiddleware: AppMiddleware = () => (next) => (action) => {
  if (action.type === 'GET_PROFILE_SUCCESS' || action.type === 'SAVE_PROFILE_SUCCESS') {
    metrica.setUserProfile(true, action.payload);
  }
  return next(action);
};
