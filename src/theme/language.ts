import { ClientOverride } from '../../client/settings';
import { type Dictionary, dictionary, langDefault } from './dictionary/dictionary';

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** Lays one record over another, path by path; elements of lists by their position. */
export function mergeDeep<T>(base: T, override: unknown): T {
  if (override === undefined) return base;
  if (!isRecord(base) || !isRecord(override)) return override as T;
  const merged = (Array.isArray(base) ? [...base] : { ...base }) as Record<string, unknown>;
  for (const [key, value] of Object.entries(override)) merged[key] = mergeDeep(merged[key], value);
  return merged as T;
}

const dictionaries = new Map<string, Dictionary>(
  Object.entries(mergeDeep(dictionary, ClientOverride.dictionary)),
);

let active: string | undefined;

/** The language in force. Texts are read from it when they are drawn, so that a change reaches all that follows. */
export const language = {
  /** The active language's texts; the default language's while none is chosen or the chosen one has none. */
  get dictionary(): Dictionary {
    const texts = dictionaries.get(language.active) ?? dictionaries.get(langDefault);
    if (!texts) throw new Error(`No dictionary for the default language ${langDefault}`);
    return texts;
  },

  get active(): string {
    return active ?? langDefault;
  },

  /** Returns whether this replaced another language. */
  set(code: string): boolean {
    if (!dictionaries.has(code)) console.error('Trying to set not existed language:', code);
    const changed = active !== undefined && active !== code;
    active = code;
    return changed;
  },
};
