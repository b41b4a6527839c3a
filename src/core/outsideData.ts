/** Reading data that came from outside: server answers, cached records, messages, settings. */

export type UnknownRecord = Readonly<Record<string, unknown>>;

export const isRecord = (value: unknown): value is UnknownRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The value as a record; an empty one for anything else. */
export const asRecord = (value: unknown): UnknownRecord => (isRecord(value) ? value : {});

/** A field of a record whose key came from outside too, such as an id: never something inherited. */
export const ownField = (value: unknown, key: string): unknown =>
  isRecord(value) && Object.hasOwn(value, key) ? value[key] : undefined;

/** The field's value. Throws without one, which costs the whole answer unless its reader can do without the record. */
export function needed<T>(value: T | undefined, field: string, owner: string): T {
  if (value === undefined) throw new Error(`${field} of ${owner} is missing`);
  return value;
}

/** What a caught failure says. */
export const messageOf = (error: unknown): string => (error instanceof Error ? error.message : String(error));

// Single values

export const asText = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);

/** Empty where there is none. */
export const text = (value: unknown): string => (typeof value === 'string' ? value : '');

/** Ids, houses and numbers of orders may come as numbers. */
export const textOf = (value: unknown): string => (typeof value === 'number' ? String(value) : text(value));

/** Undefined where the server says neither yes nor no, which isn't the same as no everywhere. */
export const flag = (value: unknown): boolean | undefined => (typeof value === 'boolean' ? value : undefined);

/** Amounts may come as text. */
export function number(value: unknown): number | undefined {
  const isNumeric = typeof value === 'number' || (typeof value === 'string' && value.trim() !== '');
  const result = isNumeric ? Number(value) : Number.NaN;
  return Number.isFinite(result) ? result : undefined;
}

// Lists and records of values

export const list = (value: unknown): readonly unknown[] | undefined =>
  Array.isArray(value) ? value : undefined;

const isText = (value: unknown): value is string => typeof value === 'string';

const none: readonly never[] = [];

/** A large menu holds thousands of lists, nearly all of them as they should be: those aren't copied. */
export function texts(value: unknown): readonly string[] {
  if (!Array.isArray(value)) return none;
  return value.every(isText) ? value : value.filter(isText);
}

/** The list's records; what is none is left out. */
export const records = <T>(
  value: unknown,
  read: (sent: UnknownRecord, position: number) => T,
): readonly T[] => (Array.isArray(value) && value.length > 0 ? value.filter(isRecord).map(read) : none);

/** What `read` makes of each entry of a record, without those that it makes nothing of. */
export function entriesByKey<T>(
  value: unknown,
  read: (sent: unknown, key: string) => T | undefined,
  results: Record<string, T> = {},
): Record<string, T> | undefined {
  if (!isRecord(value)) return undefined;
  for (const key of Object.keys(value)) {
    const result = read(value[key], key);
    if (result !== undefined) results[key] = result;
  }
  return results;
}

/** A part of the menu by its ids. Without a prototype, so that no id from outside finds anything inherited. */
export const recordsById = <T>(
  value: unknown,
  read: (sent: UnknownRecord, id: string) => T | undefined,
): Record<string, T> => {
  const results: Record<string, T> = Object.create(null);
  entriesByKey(value, (sent, id) => (isRecord(sent) ? read(sent, id) : undefined), results);
  return results;
};
