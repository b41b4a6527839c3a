import type { AppAction } from '../../store/types';
import type { PickerState } from './types';

const initialState: PickerState = {};

export function picker(state = initialState, _action: AppAction): PickerState {
  return state;
}
