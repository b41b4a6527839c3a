import AsyncStorage from '@react-native-async-storage/async-storage';

/**
 * Records that outlive a run, each with an expiry of its own. Records saved with an id form a group under their key.
 * It reads the phone's storage each time, so that every caller sees the last write, and it never drops a record to
 * make room: what a full storage refuses is kept until the end of the run.
 */

const PREFIX = 'cache:';

/**
 * Records as texts, by their names, that the storage hasn't taken: it is full, or closed to this page, as in some
 * private windows. The guest orders all the same, and needs his address for it.
 */
const refused = new Map<string, string>();

const storageKey = (key: string, id?: string) => `${PREFIX}${key}${id === undefined ? '' : `:${id}`}`;

interface Entry {
  readonly data: unknown;
  /** Device time in ms. */
  readonly saved: number;
  /** Device time in ms; absent: never. */
  readonly expires?: number;
}

/** Why a record can't be had. */
export class MissingEntry extends Error {
  constructor(readonly reason: 'not found' | 'expired') {
    super(reason);
  }
}

/** @param lifetime in ms; without it the record never expires */
export async function saveEntry(key: string, data: unknown, id?: string, lifetime?: number): Promise<void> {
  const saved = Date.now();
  const entry: Entry = { data, saved, ...(lifetime !== undefined && { expires: saved + lifetime }) };
  const name = storageKey(key, id);
  const text = JSON.stringify(entry);
  try {
    await AsyncStorage.setItem(name, text);
    refused.delete(name);
  } catch (error) {
    console.warn(`${name} is kept for this run only`, error);
    refused.set(name, text);
  }
}

/** Rejects with a `MissingEntry` when there is no such record, or none any more. */
export async function loadEntry(key: string, id?: string): Promise<unknown> {
  const name = storageKey(key, id);
  const text = refused.get(name) ?? (await AsyncStorage.getItem(name));
  if (text === null) throw new MissingEntry('not found');
  const entry = readEntry(text);
  if (isExpired(entry)) throw new MissingEntry('expired');
  return entry.data;
}

export function removeEntry(key: string, id?: string): Promise<void> {
  const name = storageKey(key, id);
  refused.delete(name);
  return AsyncStorage.removeItem(name);
}

/**
 * The group's records that haven't expired, the last saved first: phones list their storage in no order.
 * One that can't be read doesn't cost the guest the others.
 */
export async function loadGroup(key: string): Promise<unknown[]> {
  const names = await groupKeys(key);
  const stored = await AsyncStorage.multiGet(names.filter((name) => !refused.has(name)));
  const kept = [...refused].filter(([name]) => isOfGroup(key, name));
  const entries = [...stored, ...kept].flatMap(([name, text]) => {
    // It may have been removed since the names were read.
    if (text === null) return [];
    try {
      const entry = readEntry(text);
      return isExpired(entry) ? [] : [entry];
    } catch (error) {
      console.warn(`unreadable record ${name}`, error);
      return [];
    }
  });
  return entries.sort((one, other) => other.saved - one.saved).map(({ data }) => data);
}

export async function removeGroup(key: string): Promise<void> {
  const names = await groupKeys(key);
  for (const name of refused.keys()) if (isOfGroup(key, name)) refused.delete(name);
  await AsyncStorage.multiRemove(names);
}

const isOfGroup = (key: string, name: string) => name.startsWith(storageKey(key, ''));

/** The names of those that the storage holds. One that is closed holds none. */
async function groupKeys(key: string): Promise<string[]> {
  try {
    return (await AsyncStorage.getAllKeys()).filter((name) => isOfGroup(key, name));
  } catch (error) {
    if (refused.size === 0) throw error;
    return [];
  }
}

const readEntry = (text: string): Entry => JSON.parse(text);

const isExpired = ({ expires }: Entry) => expires !== undefined && expires <= Date.now();
