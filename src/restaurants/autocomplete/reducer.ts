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

export function autocomplete(state = initialState, _action: AppAction): AutocompleteState {
  return state;
}
