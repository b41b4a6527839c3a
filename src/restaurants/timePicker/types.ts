export type TimePickerState = Readonly<Record<string, never>>;
