import type { AppAction } from '../store/types';
import type { MenuState } from './types';

const initialState: MenuState = { categories: [], products: {}, constructors: {} };

export function data(state = initialState, action: AppAction): MenuState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
