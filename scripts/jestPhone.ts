/** What a phone offers, where the test runner doesn't. */

/** The way to a server. Here it leads to `fetch`, in whose place tests put their answers. */
class PhoneRequest {
  status = 0;
  responseText = '';
  withCredentials = true;
  onload?: () => void;
  onerror?: () => void;
  private url = '';
  private method = '';
  private readonly headers: Record<string, string> = {};
  private readonly controller = new AbortController();

  open(method: string, url: string): void {
    this.method = method;
    this.url = url;
  }

  setRequestHeader(name: string, value: string): void {
    this.headers[name] = value;
  }

  async send(body?: string): Promise<void> {
    const { method, headers, withCredentials, controller } = this;
    const credentials = withCredentials ? 'include' : 'omit';
    try {
      const response = await fetch(this.url, {
        method,
        headers,
        body,
        credentials,
        signal: controller.signal,
      });
      this.status = response.status;
      this.responseText = await response.text();
    } catch {
      this.onerror?.();
      return;
    }
    this.onload?.();
  }

  abort(): void {
    this.controller.abort();
  }
}
Object.assign(globalThis, { XMLHttpRequest: PhoneRequest });

// The store's hooks look there for what they run on.
Object.defineProperty(globalThis, 'navigator', { value: { product: 'ReactNative' }, configurable: true });

/** What the phones' script engine lacks. Our own code can't name most of it (`lib` in tsconfig.json), packages can. */
const missing: [owner: object, names: string[]][] = [
  [Array, ['fromAsync']],
  [Array.prototype, ['toReversed', 'toSorted', 'toSpliced']],
  [Object.getPrototypeOf(Uint8Array.prototype), ['toReversed', 'toSorted', 'with']],
  [Intl, ['DisplayNames', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter']],
  [Map, ['groupBy']],
  [Object, ['groupBy']],
  [Promise, ['try', 'withResolvers']],
];
for (const [owner, names] of missing) for (const name of names) Reflect.deleteProperty(owner, name);
