export type RanksState = Readonly<Record<string, never>>;
