/** Never changes: lists are chosen from in sheets. */
export interface PickerState {
  isShow: boolean;
  items: null;
  selectedValue: null;
  selected: boolean;
  timePickerEnabled: boolean;
}

declare module '../../store/types' {
  interface RootState {
    picker: PickerState;
  }
}
