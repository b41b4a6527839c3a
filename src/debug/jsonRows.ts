import { maskField } from './masking';

/** One field of a record: a text to read and copy, or a record to open. */
export type JsonRow =
  | { readonly key: string; readonly text: string }
  | { readonly key: string; readonly label: string; readonly json: object };

/**
 * The fields of a record in its own order, without its functions. Looks one level down only,
 * so that it is quick with a whole menu and ends with records that hold themselves.
 * Fails for null and undefined, which have no fields to list.
 */
export function jsonRows(json: unknown): JsonRow[] {
  return Object.entries(json as object)
    .filter(([, value]) => typeof value !== 'function')
    .map(([key, value]) => rowOf(key, maskField(key, value)));
}

function rowOf(key: string, value: unknown): JsonRow {
  if (typeof value !== 'object' || value === null) return { key, text: String(value ?? null) };
  if (Object.keys(value).length === 0) return { key, text: Array.isArray(value) ? '[]' : '{}' };
  const action = 'action' in value ? value.action : undefined;
  const isNamed = typeof action === 'number' || (typeof action === 'string' && action !== '');
  return { key, label: isNamed ? `${key} / ${action}` : key, json: value };
}
