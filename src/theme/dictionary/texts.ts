/**
 * The shape of a record of texts: its key paths and the lengths of its lists, with any wording.
 * A translation declared with it doesn't compile while a text is missing or one too many.
 */
export type Texts<T> = T extends string ? string : { readonly [K in keyof T]: Texts<T[K]> };
