import type { AppAction } from './types';

/** Slices of the store that nothing changes: no screen works with them. */

/** A view over several restaurants. */
const aggregator = {
  restaurant: null,
  actions: {},
  addresses: [],
  phones: [],
  workingTimes: [],
  socialNetworks: [],
  hallIcons: [],
  cityLink: '',
  message: '',
  contacts: {},
} as const;

/** A pop-up with street suggestions. */
const closedAutocomplete = { visible: false, x: 0, y: 0, width: 250, data: [], filter: '' } as const;

/** Lists are chosen from in sheets. */
const closedPicker = {
  isShow: false,
  items: null,
  selectedValue: null,
  selected: false,
  timePickerEnabled: false,
} as const;

/** Order times have a screen of their own. */
const closedTimePicker = {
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
} as const;

export const aggregatorReducer = (state = aggregator) => state;
export const picker = (state = closedPicker) => state;
export const timePicker = (state = closedTimePicker) => state;
export const push = (state = {}) => state;
export const webviewReducer = (state = {}) => state;
export const autocomplete = (state = closedAutocomplete, action: AppAction) =>
  action.type === 'FULL_RESET' ? closedAutocomplete : state;

declare module './types' {
  interface RootState {
    aggregator: typeof aggregator;
    autocomplete: typeof closedAutocomplete;
    picker: typeof closedPicker;
    timePicker: typeof closedTimePicker;
    push: object;
    webview: object;
  }
}
