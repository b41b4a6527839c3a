/*
 * Returns the state it was given whatever the action, so the slice keeps its starting values.
 */
import type { AppAction } from '../../store/types';
import type { PickerState } from './types';

const initialState: PickerState = {
  isShow: false,
  items: null,
  selectedValue: null,
  selected: false,
  timePickerEnabled: false,
};

export function picker(state = initialState, _action: AppAction): PickerState {
  return state;
}
