import { globals } from './globals';
import { log, logError, onError, serverLog } from './logging';
import { ConfigurationProvider } from './server/ConfigurationProvider';

let bodies: URLSearchParams[];
let send: jest.SpyInstance;

beforeEach(() => {
  bodies = [];
  globals.api = { session: 'SESSION' };
  ConfigurationProvider.getInstance().serverConfig = {
    protocol: 'https',
    domain: 'shop.example',
    ssid: 'KEY',
    applicationId: 'APP',
  };
  send = jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, init) => {
    bodies.push(new URLSearchParams(String(init?.body)));
    return new Response('{}');
  });
});
afterEach(() => {
  jest.restoreAllMocks();
  globals.api = {};
});

const own = { code: 5 } as { code: number; self?: object };
own.self = own;

test.each([
  ['a record', { count: 1 }, '{"count":1}'],
  ['a list', ['a', 'b'], '{"0":"a","1":"b"}'],
  ['a number', 5, '5'],
  ['nothing', undefined, ''],
  ['0', 0, ''],
  ['an exception', new Error('lost'), '{"message":"lost"}'],
  ['a record that holds itself', own, 'unprintable record of code, self'],
])('the server reads %s', (_, data, text) => {
  serverLog('Init failed', data);
  expect(Object.fromEntries(bodies[0] ?? [])).toEqual({
    Level: 'DEBUG',
    Msg: `602.06 / SESSION Init failed: ${text}`,
    Tag: 'ios',
  });
});

test('an exception is reported with what tells more about it, if anything does', () => {
  onError('jsException', 'broken', 'at line 1');
  onError('', 'broken', { place: { screen: 'cart' } });
  onError('', 'broken', own);
  onError('', 'broken');
  expect(bodies.map((body) => [...body.entries()].slice(1))).toEqual([
    [
      ['Msg', '602.06 / jsException broken'],
      ['Tag', 'ios'],
      ['NavigatorInfo', 'at line 1'],
    ],
    [
      ['Msg', '602.06 / broken'],
      ['Tag', 'ios'],
      ['NavigatorInfo[place][screen]', 'cart'],
    ],
    [
      ['Msg', '602.06 / broken'],
      ['Tag', 'ios'],
      ['NavigatorInfo', 'unprintable record of code, self'],
    ],
    [
      ['Msg', '602.06 / broken'],
      ['Tag', 'ios'],
    ],
  ]);
});

test('a line that the server refuses makes no other line', async () => {
  send.mockImplementation(async () => new Response('', { status: 500 }));
  logError('broken');
  await new Promise(setImmediate);
  expect(send).toHaveBeenCalledTimes(1);
});

test('a row of failures that are all alike makes one line a minute', () => {
  jest.useFakeTimers();
  for (let time = 0; time < 120; time += 2) {
    log('The state of a payment is unknown', new Error('500'));
    jest.advanceTimersByTime(2000);
  }
  jest.useRealTimers();
  expect(send).toHaveBeenCalledTimes(2);
});

test('a release build prints nothing, and the server still hears of it', () => {
  jest.spyOn(console, 'info');
  const development = Object.getOwnPropertyDescriptor(globalThis, '__DEV__') ?? {};
  Object.defineProperty(globalThis, '__DEV__', { ...development, value: false });
  try {
    log('session SESSION', { ssid: 'KEY', place: 'cart' });
  } finally {
    Object.defineProperty(globalThis, '__DEV__', development);
  }
  expect(console.info).not.toHaveBeenCalled();
  expect(bodies[0]?.get('Msg')).toContain('SESSION');
});

test('a line that stays without an answer is given up: they would take all the connections that a device has', async () => {
  jest.useFakeTimers();
  send.mockImplementation(() => new Promise(() => {}));
  log('The server is silent');
  await jest.advanceTimersByTimeAsync(15_000);
  expect(send.mock.lastCall?.[1]?.signal?.aborted).toBe(true);
  jest.useRealTimers();
});
