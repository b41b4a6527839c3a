import type { AppAction } from '../../store/types';
import type { BdayPresentsState, BirthdayPresentsSettings, SelectedBirthdayPresent } from './types';

export type BirthdayAction =
  | {
      type:
        | 'UPDATE_BDAY_PRESENTS'
        | 'GET_BIRTHDAY_PRESENTS_START'
        | 'GET_SELECTED_PRESENT_START'
        | 'SET_BIRTHDAY_PRESENTS_START'
        | 'SET_BIRTHDAY_PRESENTS_SUCCESS'
        | 'SET_BIRTHDAY_PRESENTS_ERROR';
    }
  | ({ type: 'GET_BIRTHDAY_PRESENTS_SUCCESS'; settings: BirthdayPresentsSettings } & Pick<
      BdayPresentsState,
      'canOrderDateRange' | 'fromToRange'
    >)
  | { type: 'GET_BIRTHDAY_PRESENTS_ERROR' | 'GET_SELECTED_PRESENT_ERROR'; error: string }
  | { type: 'GET_SELECTED_PRESENT_SUCCESS'; selectedPresent: SelectedBirthdayPresent | null };

/** Asks for the settings anew. */
export const updateBdayPresents = (): AppAction => ({ type: 'UPDATE_BDAY_PRESENTS' });

declare module '../../store/types' {
  interface FeatureActions {
    birthday: BirthdayAction;
  }
}
