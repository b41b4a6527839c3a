export type GiftsState = Readonly<Record<string, never>>;
