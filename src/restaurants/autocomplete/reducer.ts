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
  return action.type === 'FULL_RESET' ? initialState : state;
}
