import { isRecord, type UnknownRecord } from '../../core/outsideData';
import type { ImageRef } from '../../core/pictures';
import { text } from '../../core/server/answerValues';

/** The field's value. Throws without one, which costs the whole answer: the guest sees nothing rather than half of it. */
export function needed<T>(value: T | undefined, field: string, owner: string): T {
  if (value === undefined) throw new Error(`${field} of ${owner} is missing`);
  return value;
}

export const list = (value: unknown): readonly unknown[] | undefined =>
  Array.isArray(value) ? value : undefined;

/** What the server writes where there is no picture. */
const NO_FILE = '//';

export function readImage(value: unknown): ImageRef | undefined {
  if (!isRecord(value)) return undefined;
  const { Domain, Path } = value;
  return { Domain: text(Domain) || undefined, Path: Path === NO_FILE ? '' : text(Path) };
}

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
