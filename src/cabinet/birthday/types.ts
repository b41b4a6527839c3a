export type BdayPresentsState = Readonly<Record<string, never>>;
