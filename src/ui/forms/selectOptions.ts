import type { FormField, SelectOptions } from './FormField';

/** The text of an entry. Keys are the server's, so they are never looked up in the record alone. */
export const optionLabel = (options: SelectOptions, key: FormField['id']): string | undefined =>
  key != null && Object.hasOwn(options, key) ? options[key] : undefined;

/** The keys of the entries that hold the text, in the order of the list. */
export function findOptions(options: SelectOptions, search: string): string[] {
  const wanted = search.trim().toLowerCase();
  return Object.entries(options)
    .filter(([, label]) => label.toLowerCase().includes(wanted))
    .map(([key]) => key);
}
