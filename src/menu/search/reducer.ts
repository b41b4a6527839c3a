import type { AppAction } from '../../store/types';
import type { MenuSearchState } from './types';

const initialState: MenuSearchState = { loading: false, items: [] };

export function menuSearchReducer(state = initialState, action: AppAction): MenuSearchState {
  switch (action.type) {
    case 'MENU_SEARCH_START':
      return { ...state, loading: true };
    case 'MENU_SEARCH_SUCCESS':
      return { loading: false, items: 'searchText' in action.payload ? [] : action.payload };
    case 'MENU_SEARCH_ERROR':
      return { loading: false, error: action.payload, items: [] };
    default:
      return state;
  }
}
