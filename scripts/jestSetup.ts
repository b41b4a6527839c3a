import { format, TextEncoder } from 'node:util';
import mockAsyncStorage from '@react-native-async-storage/async-storage/jest/async-storage-mock';
import { connectLanguage } from '../src/core/language';
import { language } from '../src/theme/language';

jest.mock('@react-native-async-storage/async-storage', () => mockAsyncStorage);

/** Whatever this client sets, the tests read the demo's texts. */
jest.mock('../client/settings', () => {
  const own = jest.requireActual('../client/settings');
  const server = { ...own.ClientSettings.server, ssid: 'access-key-12345' };
  const settings = { country: 'RU', validation: undefined };
  return { ...own, ClientSettings: { ...own.ClientSettings, server, settings }, ClientOverride: {} };
});

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('../src/platform/alert', () => ({ alert: jest.fn(), AlertHost: () => null }));
// Their fonts are no files here.
jest.mock('../src/ui/widgets/Icon', () => ({ Icon: () => null }));

// The browser's test environment lacks it.
globalThis.TextEncoder ??= TextEncoder;

/** Tests end while the application still waits, for a silent server's answer for instance. The runner doesn't wait with it. */
globalThis.setTimeout = new Proxy(setTimeout, {
  apply(start, _self, values: Parameters<typeof setTimeout>) {
    const timer = start(...values);
    // The browser's test environment gives numbers, and ends its timers itself.
    if (typeof timer === 'object') timer.unref();
    return timer;
  },
});

connectLanguage(language);

/** Each with the place that it came from. */
const unexpectedLines: Error[] = [];

/** On a slow machine a list's or a movement's own timer may come between two steps of a test. */
const LATE_UPDATE = /^An update to .+ inside a test was not wrapped in act/;

/** Sheets are opened with functions. No state of the navigation is ever kept. */
const FUNCTION_HANDED_ON = /^Non-serializable values were found in the navigation state/;

/** The application's own log says nothing of a test. */
const isLogged = ({ stack }: Error): boolean => Boolean(stack?.includes('/core/logging.ts'));

console.info = () => {};
for (const method of ['error', 'warn'] as const) {
  console[method] = (...values: unknown[]) => {
    const text = format(...values);
    const line = new Error(`console.${method}: ${text}`);
    const isHarmless = LATE_UPDATE.test(text) || FUNCTION_HANDED_ON.test(text) || isLogged(line);
    if (!isHarmless) unexpectedLines.push(line);
  };
}

/** A test that expects such lines says so by taking the method over: `jest.spyOn(console, 'error').mockImplementation()`. */
function failOnUnexpectedLines(): void {
  const [first, ...others] = unexpectedLines.splice(0);
  if (!first) return;
  if (others.length > 0) first.message += `\n… and ${others.length} more`;
  throw first;
}
afterEach(failOnUnexpectedLines);
afterAll(failOnUnexpectedLines);
