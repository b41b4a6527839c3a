export type MenuSearchState = Readonly<Record<string, never>>;
