import type { AppAction } from '../../store/types';
import type { BdayPresentsState } from './types';

const initialState: BdayPresentsState = {
  settings: null,
  enabled: false,
  presentsLoading: true,
  selectedPresent: null,
  selectedPresentLoading: true,
  setPresentInProccess: false,
};

/** A change of restaurant leaves it as it is, until that one has answered. */
export function bdayPresentsReducer(state = initialState, action: AppAction): BdayPresentsState {
  switch (action.type) {
    case 'GET_BIRTHDAY_PRESENTS_SUCCESS': {
      const { canOrderDateRange, fromToRange, settings } = action;
      const enabled = settings.Enabled ?? false;
      return { ...state, presentsLoading: false, enabled, settings, canOrderDateRange, fromToRange };
    }
    case 'GET_BIRTHDAY_PRESENTS_ERROR':
      return { ...state, presentsLoading: false, presentsLoadingError: action.error };
    case 'GET_SELECTED_PRESENT_SUCCESS':
      return { ...state, selectedPresentLoading: false, selectedPresent: action.selectedPresent };
    case 'SET_BIRTHDAY_PRESENTS_START':
      return { ...state, setPresentInProccess: true };
    case 'SET_BIRTHDAY_PRESENTS_SUCCESS':
    case 'SET_BIRTHDAY_PRESENTS_ERROR':
      return { ...state, setPresentInProccess: false, selectedPresent: null };
    // The next guest isn't to learn when this one was born.
    case 'LOGOUT_SUCCESS':
      return {
        ...state,
        settings: null,
        enabled: false,
        canOrderDateRange: undefined,
        fromToRange: undefined,
        selectedPresent: null,
      };
    default:
      return state;
  }
}
