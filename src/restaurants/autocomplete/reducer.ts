import type { AppAction } from '../../store/types';
import type { AutocompleteState } from './types';

const initialState: AutocompleteState = {};

export function autocomplete(state = initialState, action: AppAction): AutocompleteState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
