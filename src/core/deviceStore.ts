import AsyncStorage from '@react-native-async-storage/async-storage';

/**
 * Records that outlive a run, each with an expiry of its own. Records saved with an id form a group under their key.
 * It reads the phone's storage each time, so that every caller sees the last write, and it never drops a record to
 * make room: a full storage refuses the write.
 */

const PREFIX = 'cache:';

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
export const saveEntry = (key: string, data: unknown, id?: string, lifetime?: number): Promise<void> => {
  const saved = Date.now();
  const entry: Entry = { data, saved, ...(lifetime !== undefined && { expires: saved + lifetime }) };
  return AsyncStorage.setItem(storageKey(key, id), JSON.stringify(entry));
};

/** Rejects with a `MissingEntry` when there is no such record, or none any more. */
export async function loadEntry(key: string, id?: string): Promise<unknown> {
  const text = await AsyncStorage.getItem(storageKey(key, id));
  if (text === null) throw new MissingEntry('not found');
  const entry = readEntry(text);
  if (isExpired(entry)) throw new MissingEntry('expired');
  return entry.data;
}

export const removeEntry = (key: string, id?: string): Promise<void> =>
  AsyncStorage.removeItem(storageKey(key, id));

/**
 * The group's records that haven't expired, the last saved first: phones list their storage in no order.
 * One that can't be read doesn't cost the guest the others.
 */
export async function loadGroup(key: string): Promise<unknown[]> {
  const stored = await AsyncStorage.multiGet(await groupKeys(key));
  const entries = stored.flatMap(([name, text]) => {
    try {
      const entry = readEntry(text ?? '');
      return isExpired(entry) ? [] : [entry];
    } catch (error) {
      console.warn(`unreadable record ${name}`, error);
      return [];
    }
  });
  return entries.sort((one, other) => other.saved - one.saved).map(({ data }) => data);
}

export const removeGroup = async (key: string): Promise<void> =>
  AsyncStorage.multiRemove(await groupKeys(key));

async function groupKeys(key: string): Promise<string[]> {
  const start = storageKey(key, '');
  return (await AsyncStorage.getAllKeys()).filter((name) => name.startsWith(start));
}

const readEntry = (text: string): Entry => JSON.parse(text);

const isExpired = ({ expires }: Entry) => expires !== undefined && expires <= Date.now();
