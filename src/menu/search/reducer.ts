import type { AppAction } from '../../store/types';
import type { MenuSearchState } from './types';

const initialState: MenuSearchState = {};

export function menuSearchReducer(state = initialState, _action: AppAction): MenuSearchState {
  return state;
}
