export type AutocompleteState = Readonly<Record<string, never>>;
