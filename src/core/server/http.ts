import { requestText } from '../../platform/requestText';
import { withTimeLimit } from '../../platform/timeLimit';
import { words } from '../language';
import type { HttpResult } from './types';

/** In ms. A restaurant's server may work long on an order, and giving up early would let the guest send it twice. */
const TIMEOUT = 300_000;

/**
 * A request without a successful answer. `status` and `data` are there when the server answered at all.
 * The message may be shown to guests and is logged, so it never holds the address with its session and key.
 */
export class RequestError extends Error {
  override readonly name = 'RequestError';

  constructor(
    readonly status?: number,
    readonly data?: unknown,
  ) {
    const { networkRequestError } = words().warnings;
    super(status === undefined ? networkRequestError : `${networkRequestError} (${status})`);
  }
}

export interface RequestBody {
  readonly type: 'application/json' | 'application/x-www-form-urlencoded';
  readonly text: string;
}

/** Sends one request and reads its whole answer. Rejects for any status but 200 to 299, and after `timeout` ms. */
export async function send<T>(
  method: string,
  url: string,
  body?: RequestBody,
  timeout = TIMEOUT,
): Promise<HttpResult<T>> {
  const headers = {
    Accept: 'application/json, text/plain, */*',
    ...(body && { 'Content-Type': body.type }),
  };
  const controller = new AbortController();
  const request = requestText(method, url, { headers, body: body?.text, signal: controller.signal });
  const { status, statusText, text } = await withTimeLimit(request, timeout, 'No answer').catch(() => {
    controller.abort();
    throw new RequestError();
  });
  const data = parse(text);
  if (status < 200 || status > 299) throw new RequestError(status, data);
  // Whoever made the call reads the answer and checks what it relies on.
  return { status, statusText, data: data as T };
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
