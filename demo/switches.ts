import { isRecord, lookUp } from './call';

/** What a call does instead of answering as usual. */
export interface Switch {
  /** The call's path; with "*" at its end, every path that begins so. */
  path: string;
  /** Only this method; any when absent. */
  method?: string;
  /** Milliseconds to wait before whatever follows. */
  delay?: number;
  /** Never answer. */
  hang?: boolean;
  /** The call does its work, then the line drops in the middle of the answer. */
  lost?: boolean;
  /** HTTP status. Below 300 and on its own, the call still does its work and answers with that status. */
  status?: number;
  /** Error of the answer's envelope. */
  code?: number;
  message?: string;
  /** Goes into the envelope as it is. */
  answer?: unknown;
  /** Fields laid over the call's own answer, however deep they stand; see `merged`. */
  merge?: Readonly<Record<string, unknown>>;
  /** The whole body as it is, sent as JSON whatever it holds. */
  body?: string;
  /** How many requests it applies to; all until it is removed when absent. */
  times?: number;
}

/** What a switch sends in place of the call's own answer. */
export interface Substitute {
  status: number;
  body: string;
}

/** Lets tests make single calls fail, hang, wait or answer nonsense. */
export class Switches {
  private switches: Switch[] = [];

  /** Several switches of one call apply one after the other, in the order in which they were set. */
  set(one: Switch): void {
    this.switches.push({ ...one });
  }

  list(): readonly Switch[] {
    return [...this.switches];
  }

  /** Removes the switches of one path, or all. */
  clear(path?: string): void {
    this.switches = path ? this.switches.filter((one) => one.path !== path) : [];
  }

  /** The switch that applies to this request; one with a limited number of uses loses one. */
  take(method: string, path: string): Switch | undefined {
    const found = this.switches.find(
      (one) =>
        (one.method === undefined || one.method === method) &&
        (one.path.endsWith('*') ? path.startsWith(one.path.slice(0, -1)) : path === one.path),
    );
    if (found?.times !== undefined && --found.times <= 0) {
      this.switches = this.switches.filter((one) => one !== found);
    }
    return found;
  }
}

/** The answer that the switch stands for, or nothing when the call is to answer itself. */
export function substitute(one: Switch): Substitute | undefined {
  const status = one.status ?? 200;
  if (one.body !== undefined) return { status, body: one.body };
  const failing = status >= 300 || (one.code ?? 0) !== 0;
  if (!failing && one.answer === undefined && one.message === undefined) return undefined;
  const error = { code: one.code ?? (status >= 300 ? status : 0), message: one.message ?? '' };
  return { status, body: JSON.stringify({ error, answer: one.answer }) };
}

/**
 * An answer with other fields laid over it. A list is replaced by a list; a record changes those of its entries whose
 * positions it names.
 */
export function merged(own: unknown, changes: unknown): unknown {
  if (!isRecord(changes)) return changes;
  if (Array.isArray(own)) {
    return own.map((entry, position) =>
      position in changes ? merged(entry, changes[position]) : (entry as unknown),
    );
  }
  const fields = isRecord(own) ? own : {};
  const changed = Object.entries(changes).map(([key, change]) => [key, merged(lookUp(fields, key), change)]);
  return { ...fields, ...Object.fromEntries(changed) };
}
