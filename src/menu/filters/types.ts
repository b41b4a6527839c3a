export type MenuFiltersState = Readonly<Record<string, never>>;
