import type { AppAction } from '../../store/types';
import type { TimePickerState } from './types';

const initialState: TimePickerState = {
  isValidForDelivery: false,
  showPicker: false,
  days: [],
  hours: [],
  minutes: [],
  selected: false,
  dayPicker: null,
  hourPicker: null,
  minutesPicker: null,
  selectedDay: null,
  selectedHour: null,
  selectedMinutes: null,
};

export function timePicker(state = initialState, _action: AppAction): TimePickerState {
  return state;
}
