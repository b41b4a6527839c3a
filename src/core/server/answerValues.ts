import { logWarn } from '../logging';
import { asRecord, isRecord, type UnknownRecord } from '../outsideData';
import type { ServerResult } from './types';

/** The payload, whatever the server says about how the call went. */
export const answerOf = ({ data }: ServerResult): unknown => asRecord(data).answer;

// Single values of the server's records

export const text = (value: unknown): string => (typeof value === 'string' ? value : '');

/** Undefined where the server says neither yes nor no, which isn't the same as no everywhere. */
export const flag = (value: unknown): boolean | undefined => (typeof value === 'boolean' ? value : undefined);

/** Amounts may come as text. */
export function number(value: unknown): number | undefined {
  const isNumeric = typeof value === 'number' || (typeof value === 'string' && value.trim() !== '');
  const result = isNumeric ? Number(value) : Number.NaN;
  return Number.isFinite(result) ? result : undefined;
}

/** Each kind is logged once in a run: a chain has hundreds of districts, and each line is a request. */
const reported = new Set<string>();

/** The list's entries that can be read. The others are left out, with a line in the log. */
export function entries<T>(
  what: string,
  list: unknown,
  read: (sent: UnknownRecord) => T | undefined,
): readonly T[] {
  if (!Array.isArray(list)) throw new Error(`${what}: no list`);
  const results = list.map((sent) => (isRecord(sent) ? read(sent) : undefined));
  const good = results.filter((result) => result !== undefined);
  if (good.length < list.length && !reported.has(what)) {
    reported.add(what);
    logWarn(`Unreadable ${what}`, { read: good.length, sent: list.length });
  }
  return good;
}

/** Like `entries`, for lists that the server may leave out. */
export const optionalEntries: typeof entries = (what, list, read) => entries(what, list ?? [], read);
