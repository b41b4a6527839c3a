export type AdditionalProductsState = Readonly<Record<string, never>>;
