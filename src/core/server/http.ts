import { freshAnswer, freshHeaders } from '../../platform/freshAnswer';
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

/** Sends one request and reads its whole answer. Anything but a status of 200 to 299 rejects. */
export async function send<T>(
  method: string,
  url: string,
  body?: RequestBody,
  timeout = TIMEOUT,
): Promise<HttpResult<T>> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), timeout);
  let response: Response;
  let text: string;
  try {
    response = await fetch(url, {
      method,
      headers: {
        Accept: 'application/json, text/plain, */*',
        ...freshHeaders,
        ...(body && { 'Content-Type': body.type }),
      },
      body: body?.text,
      credentials: 'omit',
      ...freshAnswer,
      signal: controller.signal,
    });
    text = await response.text();
  } catch {
    throw new RequestError();
  } finally {
    clearTimeout(timer);
  }
  const data = parse(text);
  if (!response.ok) throw new RequestError(response.status, data);
  // Whoever made the call reads the answer and checks what it relies on.
  return { status: response.status, statusText: response.statusText, data: data as T };
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
