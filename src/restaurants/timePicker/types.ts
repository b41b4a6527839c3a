/** Never changes: order times have a screen of their own. */
export interface TimePickerState {
  isValidForDelivery: boolean;
  showPicker: boolean;
  days: readonly unknown[];
  hours: readonly unknown[];
  minutes: readonly unknown[];
  selected: boolean;
  dayPicker: null;
  hourPicker: null;
  minutesPicker: null;
  selectedDay: null;
  selectedHour: null;
  selectedMinutes: null;
}

declare module '../../store/types' {
  interface RootState {
    timePicker: TimePickerState;
  }
}
