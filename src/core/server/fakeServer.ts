/**
 * What the restaurant server says in a test, by path: an answer's payload, an HTTP status that it fails with,
 * or a function that makes the whole response.
 */
export type FakeAnswers = Record<string, unknown>;

/** A failed request. */
export class Failing {
  constructor(readonly status: number) {}
}

/**
 * Puts a restaurant server in the place of the network until mocks are restored.
 * Paths that it doesn't know have an empty answer. Returns the requests, without those for the log.
 */
export function fakeServer(answers: FakeAnswers): URL[] {
  const requests: URL[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, init) => {
    const url = new URL(String(input));
    if (url.pathname !== '/api/log') requests.push(url);
    const answer = answers[url.pathname];
    if (typeof answer === 'function') return Promise.race([answer(url, init), givenUp(init?.signal)]);
    if (answer instanceof Failing) return new Response('', { status: answer.status });
    return new Response(JSON.stringify({ error: { code: 0, message: '' }, answer }));
  });
  return requests;
}

/** Rejects when whoever sent the request doesn't wait any longer. */
const givenUp = (signal?: AbortSignal | null) =>
  new Promise<never>((_, reject) => signal?.addEventListener('abort', () => reject(new Error('Given up'))));
