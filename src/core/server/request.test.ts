import { globals } from '../globals';
import { ConfigurationProvider } from './ConfigurationProvider';
import { getOrderHistory } from './calls/cabinet';
import { addToCart, deleteFromCart } from './calls/cart';
import { getFavoritesMenuDiscount } from './calls/menu';
import { cancelOrder, sendOrder } from './calls/order';
import { getTerminalsLimitOrderPeriod } from './calls/restaurants';
import { RequestError } from './http';
import { del, get, getPatiently, getWithoutKey, manualPost, post, postJson } from './request';

const server = { protocol: 'https', domain: 'shop.example', ssid: 'KEY', applicationId: 'APP' };
const answer = { error: { code: 0, message: '' }, answer: 'yes' };

interface Sent {
  method: string;
  url: string;
  body?: string;
  headers: Record<string, string>;
  signal: AbortSignal;
}
let sent: Sent[];
let respond: (url: string) => Promise<Response>;

const json = (body: unknown, status = 200) => Promise.resolve(new Response(JSON.stringify(body), { status }));

beforeEach(() => {
  sent = [];
  respond = () => json(answer);
  globals.api = {};
  globals.firebase = {};
  ConfigurationProvider.getInstance().serverConfig = server;
  jest.spyOn(globalThis, 'fetch').mockImplementation((url, init) => {
    sent.push({ url: String(url), ...init } as Sent);
    return respond(String(url));
  });
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const lastUrl = () => sent.at(-1)?.url;

test('the common parameters follow the run: nothing but the key, then the session, then the restaurant on its own host', async () => {
  await get('/path');
  expect(lastUrl()).toBe('https://shop.example/path?mobileApp=true&ssid=KEY');

  globals.api = { session: 'S' };
  await get('/path');
  expect(lastUrl()).toBe('https://shop.example/path?mobileApp=true&session=S&ssid=KEY');

  globals.api = { session: 'S', restaurant: 'R', domain: 'shop.кафе.рф' };
  globals.firebase = { instanceId: 'I' };
  await get('/path', { session: 'own', empty: null, z: 1, a: true });
  expect(lastUrl()).toBe(
    'https://shop.xn--80akn5b.xn--p1ai/path?mobileApp=true&restaurant=R&restaurantId=R&RestaurantID=R' +
      '&session=S&ssid=KEY&firebaseInstanceId=I&session=own&empty=&z=1&a=true',
  );

  await getWithoutKey('/path', {});
  expect(lastUrl()).not.toContain('ssid');
});

test('values reach the server as the same text', async () => {
  await get('/path', { text: "(a+b)! *'&=#~é\uD83D" });
  expect(lastUrl()).toMatch(/&text=%28a%2Bb%29%21%20%2A%27%26%3D%23~%C3%A9%EF%BF%BD$/);
});

test.each([
  [
    'nested records and lists',
    () => post('/p', { a: 1, b: { c: 'x y' }, d: [5, 6], e: null, f: undefined, g: [] }),
    'a=1&b%5Bc%5D=x%20y&d%5B0%5D=5&d%5B1%5D=6&e=',
  ],
  ['nothing to write', () => post('/p', { a: undefined, b: [] }), undefined],
  ['an encoded text', () => manualPost('/p', 'a%5B%5D=1'), 'a%5B%5D=1'],
  ['JSON', () => postJson('/p', { a: [1] }), '{"a":[1]}'],
  ['a deletion', () => del('/p', { id: 1 }), undefined],
  [
    'a product for the cart',
    () => addToCart({ productID: 'P', modifiers: { M: 2 } }),
    'product%5BproductID%5D=P&product%5Bmodifiers%5D%5BM%5D=2',
  ],
  ['a cart line to delete', () => deleteFromCart('L', 1), undefined],
  ['an order', () => sendOrder(), undefined],
  ['an order to cancel', () => cancelOrder('O'), undefined],
  [
    'favourites, the first key without its index',
    () => getFavoritesMenuDiscount({ productsIds: ['a', 'b'] }),
    'productsIds%5B%5D=a&productsIds%5B1%5D=b&restaurantId=R',
  ],
])('the body of %s', async (_, call, body) => {
  globals.api = { restaurant: 'R' };
  await call();
  expect(sent[0]?.body).toBe(body);
  const type = body?.startsWith('{') ? 'application/json' : 'application/x-www-form-urlencoded';
  expect(sent[0]?.headers['Content-Type']).toBe(body && type);
});

test('an answer comes from the server, parsed, or as the text that it is', async () => {
  expect(await get('/path')).toEqual({ status: 200, statusText: '200', data: answer });
  expect(sent[0]?.headers['Cache-Control']).toBe('no-cache');

  respond = () => Promise.resolve(new Response('<html>'));
  expect((await get('/path')).data).toBe('<html>');
});

test('a status outside 2xx and a lost connection are failures that keep the address to themselves', async () => {
  respond = () => json(answer, 500);
  const refused = await get('/path').catch((error) => error);
  expect(refused).toBeInstanceOf(RequestError);
  expect(refused).toMatchObject({ status: 500, data: answer });

  // The second is how Android tells of some answers that break off.
  for (const lose of [
    () => Promise.reject(new TypeError(`can't reach ${lastUrl()}`)),
    async () => new Response(''),
  ]) {
    respond = lose;
    const lost = await get('/path').catch((error) => error);
    expect(lost).toBeInstanceOf(RequestError);
    expect(lost.status).toBeUndefined();
    expect(`${refused.message} ${lost.message}`).not.toContain('KEY');
  }
});

test('a request whose answer never ends fails after five minutes', async () => {
  jest.useFakeTimers();
  respond = async () => ({ status: 200, text: () => new Promise(() => undefined) }) as Response;
  const outcome = jest.fn();
  const request = getPatiently('/path').catch(outcome);
  await jest.advanceTimersByTimeAsync(299_999);
  expect(outcome).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  await request;
  expect(outcome).toHaveBeenCalledWith(expect.any(RequestError));
  expect(sent[0]?.signal.aborted).toBe(true);
});

test('a request under way stays with its restaurant when another one is selected', async () => {
  globals.api = { restaurant: 'R1', domain: 'one.example' };
  const first = get('/path');
  globals.api = { ...globals.api, restaurant: 'R2', domain: 'two.example' };
  await Promise.all([first, get('/path')]);
  expect(sent.map(({ url }) => new URL(url).host)).toEqual(['one.example', 'two.example']);
});

test('terminals without delivery periods are left out', async () => {
  respond = (url) => json({ ...answer, answer: url.includes('terminal=B') ? null : url.slice(-21) });
  const { created, ...schedules } = await getTerminalsLimitOrderPeriod(['A', 'B', 'C']);
  expect(created).toEqual(expect.any(Number));
  expect(schedules).toEqual({
    A: { terminalId: 'A', schedule: 'erminal=A&orderType=0' },
    C: { terminalId: 'C', schedule: 'erminal=C&orderType=0' },
  });
});

test('the order history starts with three orders', async () => {
  await getOrderHistory(0);
  expect(lastUrl()).toMatch(/&take=3&skip=0$/);
});
