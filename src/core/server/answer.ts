import { words } from '../language';
import { logWarn } from '../logging';
import { asRecord, isRecord, type UnknownRecord } from '../outsideData';
import type { ServerResult } from './types';

/** The server understood the call and refused it. The message is the server's own and may be shown. */
export class ServerFailure extends Error {
  override readonly name = 'ServerFailure';

  constructor(
    readonly code: number,
    message: string,
  ) {
    super(message);
  }
}

/** The payload of an answer with code 0. Throws a `ServerFailure` for any other code, and for a body that is no answer. */
export function expectSuccess<T>({ data }: ServerResult<T>): T | undefined {
  // Guests may read it.
  if (!isRecord(data) || !isRecord(data.error)) throw new Error(words().warnings.networkRequestError);
  if (data.error.code !== 0) throw new ServerFailure(data.error.code, data.error.message);
  return data.answer;
}

/** The payload, whatever the server says about how the call went. */
export const answerOf = ({ data }: ServerResult): unknown => asRecord(data).answer;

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
