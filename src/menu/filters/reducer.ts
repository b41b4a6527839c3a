import type { AppAction } from '../../store/types';
import type { MenuFiltersState } from './types';

const initialState: MenuFiltersState = {};

export function menuFilters(state = initialState, _action: AppAction): MenuFiltersState {
  return state;
}
