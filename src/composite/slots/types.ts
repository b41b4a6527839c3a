export type SlotsState = Readonly<Record<string, never>>;
