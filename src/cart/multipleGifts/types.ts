export type MultipleGiftsState = Readonly<Record<string, never>>;
