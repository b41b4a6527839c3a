export type PushState = Readonly<Record<string, never>>;
