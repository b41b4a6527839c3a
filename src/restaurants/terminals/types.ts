export type TerminalState = Readonly<Record<string, never>>;
