export type HalvesState = Readonly<Record<string, never>>;
