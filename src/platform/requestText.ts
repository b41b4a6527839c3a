import { noteArrival } from './arrivals';

/** What a server has answered, with the whole body. */
export interface TextAnswer {
  readonly status: number;
  readonly statusText: string;
  readonly text: string;
}

export interface TextRequest {
  readonly headers?: Readonly<Record<string, string>>;
  readonly body?: string;
  /** Gives the request up. Nobody waits for its answer then. */
  readonly signal?: AbortSignal;
}

/** In ms. How long a request may take is for its sender to say; iPhones alone would end it after a silent minute. */
const NO_LIMIT = 3_600_000;

/**
 * Sends a request without cookies and reads the server's own answer, not an earlier one. Fails when the answer doesn't
 * come, or breaks off.
 *
 * The toolkit's `fetch` takes half an answer for a whole one on Android, and never ends on iPhones when an answer breaks
 * off. `XMLHttpRequest` hands over all or nothing, as long as nobody listens to its progress.
 */
export function requestText(
  method: string,
  url: string,
  { headers, body, signal }: TextRequest = {},
): Promise<TextAnswer> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    const fail = () => reject(new Error('No answer'));
    request.onerror = fail;
    request.ontimeout = fail;
    request.onload = () => {
      noteArrival();
      const { status, responseText: text } = request;
      // Android tells of some answers that break off only by leaving them empty.
      if (status === 200 && !text) fail();
      // Phones aren't told the text of a status.
      else resolve({ status, statusText: String(status), text });
    };
    request.open(method, url);
    request.timeout = NO_LIMIT;
    request.withCredentials = false;
    for (const [name, value] of Object.entries({ ...headers, 'Cache-Control': 'no-cache' })) {
      request.setRequestHeader(name, value);
    }
    signal?.addEventListener('abort', () => request.abort());
    request.send(body);
  });
}
