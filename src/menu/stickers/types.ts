export type StickersState = Readonly<Record<string, never>>;
