import { type IncomingHttpHeaders, request } from 'node:http';
import { text } from 'node:stream/consumers';
import { formText } from '../src/core/server/encoding';

export interface Asked {
  method?: string;
  session?: string;
  query?: Record<string, string | number | boolean>;
  /** Sent as the application encodes it. */
  form?: object;
  /** Milliseconds to wait for the answer. */
  timeout?: number;
}

/** The test runner puts the phone's `fetch` in place of the real one. */
export function send(
  url: URL | string,
  method = 'GET',
  body = '',
  timeout = 5000,
  headers: Record<string, string> = {},
) {
  return new Promise<{ status?: number; headers: IncomingHttpHeaders; text: string }>((resolve, reject) => {
    const sent = request(url, { method, timeout, headers }, (response) => {
      const { statusCode: status, headers } = response;
      text(response).then((body) => resolve({ status, headers, text: body }), reject);
    });
    sent.on('timeout', () => sent.destroy(new Error('No answer')));
    sent.on('error', reject);
    sent.end(body);
  });
}

/** For tests: asks one of the demo's hosts as the application would. */
export async function askServer(
  host: string,
  path: string,
  { method, session = 'A', query, form, timeout }: Asked = {},
) {
  const url = new URL(path, host);
  for (const [name, value] of Object.entries({ session, ...query }))
    url.searchParams.append(name, String(value));
  const body = form && formText(form);
  const response = await send(url, method ?? (form ? 'POST' : 'GET'), body, timeout);
  return { ...response, json: () => JSON.parse(response.text) };
}
