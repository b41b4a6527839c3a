import type { AppAction } from '../../store/types';

export type BirthdayAction = { type: 'UPDATE_BDAY_PRESENTS' };

export const updateBdayPresents = (): AppAction => ({ type: 'UPDATE_BDAY_PRESENTS' });

declare module '../../store/types' {
  interface FeatureActions {
    birthday: BirthdayAction;
  }
}
