export type PartialPayState = Readonly<Record<string, never>>;
