import type { AppAction } from '../../store/types';
import type { AutocompleteState } from './types';

const initialState: AutocompleteState = {
  visible: false,
  x: 0,
  y: 0,
  width: 250,
  data: [],
  filter: '',
};

export function autocomplete(state = initialState, action: AppAction): AutocompleteState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
