/** First steps in reading data that came from outside: server answers, cached records, messages. */

export type UnknownRecord = Readonly<Record<string, unknown>>;

export const isRecord = (value: unknown): value is UnknownRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The value as a record; an empty one for anything else. */
export const asRecord = (value: unknown): UnknownRecord => (isRecord(value) ? value : {});

/** A field of a record whose key came from outside too, such as an id: never something inherited. */
export const ownField = (value: unknown, key: string): unknown =>
  isRecord(value) && Object.hasOwn(value, key) ? value[key] : undefined;

export const asText = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);

/** What a caught failure says. */
export const messageOf = (error: unknown): string => (error instanceof Error ? error.message : String(error));
