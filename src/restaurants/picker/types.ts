export type PickerState = Readonly<Record<string, never>>;
