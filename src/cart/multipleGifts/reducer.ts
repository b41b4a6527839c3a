import type { AppAction } from '../../store/types';
import type { MultipleGiftsState } from './types';

const initialState: MultipleGiftsState = { enabled: false, gifts: null, loading: false, error: null };

/** A change of restaurant leaves it as it is, until that one has been asked. */
export function reducer(state = initialState, action: AppAction): MultipleGiftsState {
  switch (action.type) {
    case 'CHECK_OFFERS_STATE_SUCCESS':
      return { ...state, enabled: action.payload, gifts: action.payload ? state.gifts : null };
    case 'GET_MULTIPLE_GIFTS_START':
      return { ...state, loading: true, error: null };
    case 'GET_MULTIPLE_GIFTS_SUCCESS':
      return { ...state, gifts: action.payload, selectedId: action.selectedGiftId, loading: false };
    case 'GET_MULTIPLE_GIFTS_ERROR':
      return { ...state, error: action.payload, loading: false };
    default:
      return state;
  }
}
