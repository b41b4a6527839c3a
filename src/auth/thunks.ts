import type { AppThunk } from '../store/types';

/** @param bonusSystem how guests of the restaurant sign in, a `BonusSystems` value */
export const setBonusSystem =
  (bonusSystem: number): AppThunk<void> =>
  (dispatch) => {
    dispatch({ type: 'CHANGE_AUTH_TYPE', payload: bonusSystem });
  };
