import type { AppAction } from '../../store/types';
import type { TimePickerState } from './types';

const initialState: TimePickerState = {};

export function timePicker(state = initialState, _action: AppAction): TimePickerState {
  return state;
}
