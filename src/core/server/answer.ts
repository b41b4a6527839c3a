import { isRecord } from '../outsideData';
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
  if (!isRecord(data) || !isRecord(data.error))
    throw new Error('The server sent something that is no answer');
  if (data.error.code !== 0) throw new ServerFailure(data.error.code, data.error.message);
  return data.answer;
}
