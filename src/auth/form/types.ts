export type AuthFormState = Readonly<Record<string, never>>;
