export type WebviewState = Readonly<Record<string, never>>;
