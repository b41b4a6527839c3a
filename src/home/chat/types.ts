export type WebimState = Readonly<Record<string, never>>;
