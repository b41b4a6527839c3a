/** @jest-environment node */
import { type Asked as AskedOfHost, askServer, send } from './askForTest';
import { dishId, menuOf } from './data/menu';
import { restaurants, tihorechye } from './data/restaurants';
import { terminalsOf } from './data/terminals';
import { type DemoServer, startDemo } from './server';

// A package of the file plug-in that the test runner can't load as it is; only downloads need it.
jest.mock('content-disposition', () => ({ create: () => 'attachment' }));

/**
 * The order matters: the second restaurant is the one that answers at server.urls[1].
 */
const [first, second] = restaurants;
/**
 * Read from the menu data, so the expected sums follow its prices. The lookup may give undefined
 * for the type checker, hence the fallbacks below.
 */
const dish = menuOf(tihorechye.ID).ProductsMap[dishId(tihorechye, 'borsch')];

let server: DemoServer;
/**
 * Catches what the demo would print, which the test of control characters reads.
 */
const log = jest.fn();
beforeAll(async () => {
  server = await startDemo({ latency: 0, log });
});
afterAll(() => server.close());
// One server serves all tests, so carts, switches and the journal have to go back to the start
// before each.
beforeEach(() => server.demo.reset());

interface Asked extends AskedOfHost {
  host?: string;
}

/**
 * Without a host the first restaurant's server is asked. The tests also rely on a call without a
 * session being one of session A: they add dishes without naming it and then read A's cart.
 */
const ask = (path: string, { host = server.url, ...asked }: Asked = {}) => askServer(host, path, asked);
/**
 * For calls that should succeed; where an error or a status is expected, the tests use ask.
 */
const answer = async (path: string, asked?: Asked) => (await ask(path, asked)).json().answer;

async function cartOf(session: string) {
  const state = await answer('/client/state', { session });
  // The content of an empty cart may be missing, which counts as no lines.
  return { state, counts: (state.Cart.Content ?? []).map((line: { Count: number }) => line.Count) };
}

test('a call fails, hangs and answers nonsense when it is told to, and works again after', async () => {
  const path = '/api/json/enum';
  const asked = { query: { name: 'PointsType' } };
  const { switches } = server.demo;
  // All five switches are for the same path and work once each, so they are used up in the order
  // in which they were set. The sixth call gets the real answer.
  switches.set({ path, status: 500, times: 1 });
  switches.set({ path, code: 7, message: 'No', times: 1 });
  switches.set({ path, body: '<html>', times: 1 });
  switches.set({ path, status: 204, times: 1 });
  switches.set({ path, hang: true, times: 1 });

  expect((await ask(path, asked)).status).toBe(500);
  expect((await ask(path, asked)).json().error).toEqual({ code: 7, message: 'No' });
  expect((await ask(path, asked)).text).toBe('<html>');
  expect((await ask(path, asked)).status).toBe(204);
  // A hanging call would never end by itself, so this one gives up after 300 ms.
  await expect(ask(path, { ...asked, timeout: 300 })).rejects.toThrow('No answer');
  expect((await ask(path, asked)).json().answer.PointsCommon).toBe(2);
});

test('a switch changes single fields of an answer and leaves the others', async () => {
  const { switches } = server.demo;
  await answer('/cart/addProduct', { form: { 'product[productID]': dish?.ID ?? '' } });
  // The key 0 addresses the first line within the Content array and merges into it, while More is
  // a new field and Messages is replaced as a whole.
  const merge = { Hash: 'new', Cart: { Content: { 0: { Removed: true } }, More: [1] }, Messages: ['Late'] };
  switches.set({ path: '/client/state', merge, times: 1 });
  // The first read uses up the switch and the second shows the untouched state, so the two differ
  // just in the merged fields.
  const { state: changed } = await cartOf('A');
  const { state } = await cartOf('A');
  expect(changed).toEqual({
    ...state,
    Hash: 'new',
    Messages: ['Late'],
    Cart: { ...state.Cart, More: [1], Content: [{ ...state.Cart.Content[0], Removed: true }] },
  });
});

test('records come as a stranger writes them, and maps in the order in which screens show them', async () => {
  const menu = server.demo.stock.menuOf(tihorechye.ID);
  const { ProductsMap } = await answer('/api/json/lightnomenclature');
  expect(Object.keys(ProductsMap)).toEqual(Object.keys(menu.ProductsMap));
  const names = Object.keys(ProductsMap[dish?.ID ?? '']);
  const known = Object.keys(dish ?? {}).filter((name) => names.includes(name));
  // The fields known from the menu arrive in reverse order, with foreign ones among them, so an
  // application that relies on field order or on a closed set of fields would be noticed. reverse
  // works in place, but the length compared next stays the same.
  expect(names.filter((name) => known.includes(name))).toEqual(known.reverse());
  expect(names.length).toBeGreaterThan(known.length);
});

test('the journal keeps the requests as they were sent, also for tests in another process', async () => {
  // The query has an encoded letter and a repeated key, and the body an encoded space: decoding or
  // merging them would lose what was really sent.
  await send(`${server.url}/api/log?b=%D1%8F&a=1&a=2`, 'POST', 'Msg=x%20y');
  const kept = { method: 'POST', path: '/api/log', query: 'b=%D1%8F&a=1&a=2', body: 'Msg=x%20y' };
  // Exactly one entry, which holds only because the journal was emptied before the test.
  expect(server.demo.journal.list()).toEqual([expect.objectContaining(kept)]);
  // The path filter keeps other requests out of the list. Here the query also comes decoded, as
  // pairs, so that both values of a survive.
  const overHttp = await send(`${server.url}/demo/requests?path=/api/log`);
  expect(JSON.parse(overHttp.text)).toEqual([
    expect.objectContaining({
      ...kept,
      params: [
        ['b', 'я'],
        ['a', '1'],
        ['a', '2'],
      ],
    }),
  ]);
  // Without this header a browser doesn't let a page of another origin read the answer.
  expect(overHttp.headers).not.toHaveProperty('access-control-allow-origin');
});

test('no website that is open in the same browser reads the journal or sets switches', async () => {
  const { port } = new URL(server.url);
  // Sends chosen headers and returns only the status.
  const statusFor = async (headers: Record<string, string>, path = '/demo/requests') =>
    (await send(`${server.url}${path}`, 'GET', '', 5000, headers)).status;
  // Tools such as a test in another process send no Origin header and are let in, as are the
  // demo's own pages.
  expect(await statusFor({})).toBe(200);
  expect(await statusFor({ origin: server.url })).toBe(200);
  expect(await statusFor({ origin: 'https://a.example' })).toBe(403);
  // %64 is an encoded d, so this is the same route in another spelling and has to be refused too.
  expect(await statusFor({ origin: 'https://a.example' }, '/%64emo/requests')).toBe(403);
  // A site whose name resolves to this machine would count as the same origin for the browser; the
  // foreign name in the Host header still tells it apart.
  expect(await statusFor({ host: `a.example:${port}` })).toBe(403);
});

test('no website fills the memory, or clears the terminal of whoever runs the demo', async () => {
  // 200,000 characters are too much for the chat, while the log route takes them.
  const sendMuch = (path: string) => send(`${server.url}${path}`, 'POST', 'a'.repeat(200_000));
  expect((await sendMuch('/chat/send')).status).toBe(413);
  expect((await sendMuch('/api/log')).status).toBe(200);
  // An escape character followed by [2J clears a terminal. The log must hold a space in place of
  // the escape character, which leaves harmless text.
  const phone = '7\u001b[2J';
  const { token } = JSON.parse((await send(`${server.url}/captcha/token?kind=invisible`)).text);
  await ask('/api/json/user/verifyMainContactV3', { form: { phone, 'g-recaptcha-response-v3': token } });
  expect(log).toHaveBeenLastCalledWith(expect.stringContaining('SMS to 7 [2J.'));
});

test('each restaurant answers on a host of its own, named by the address that the guest came by', async () => {
  const { port } = new URL(server.urls[1] ?? '');
  const listed = await answer('/api/json/restaurants', {
    host: server.url.replace('localhost', '127.0.0.1'),
  });
  expect(listed[second?.ID ?? ''].Domain).toBe(`127.0.0.1:${port}`);

  const query = { restaurantId: second?.ID ?? '' };
  // 421 means a misdirected request: the first restaurant's host doesn't answer for the second.
  expect((await ask('/api/json/restaurant', { query })).status).toBe(421);
  const info = await answer('/api/json/restaurant', { query, host: server.urls[1] });
  expect(info[second?.ID ?? ''].Title).toBe(second?.town);
});

test('a cart belongs to its session, adds up by the menu and is empty after the order', async () => {
  const total = 3 * (dish?.PriceToPay ?? 0);
  const add = (count: number) =>
    answer('/cart/addProduct', {
      form: { 'product[productID]': dish?.ID ?? '', 'product[count]': String(count) },
    });

  const before = (await cartOf('A')).state.Hash;
  await add(1);
  // One and then two of the same dish make three, and the sum is that of all three.
  expect(await add(2)).toMatchObject({ CartChanged: true, AllItemsCount: 3, TotalAmount: total });
  const { state, counts } = await cartOf('A');
  // A single line with count 3, not two lines: equal dishes are merged.
  expect(counts).toEqual([3]);
  // The hash changes with the cart.
  expect(state.Hash).not.toBe(before);
  expect((await cartOf('B')).counts).toEqual([]);

  // Sending is refused at first; the order type, the pickup point and the guest's details that
  // follow make it possible.
  expect((await ask('/ajax/sendOrderV3', { method: 'POST' })).json().error.code).toBe(24);
  const point = terminalsOf(first?.ID ?? '')[0]?.ID ?? '';
  await answer('/cart/orderType', { query: { orderType: 1 } });
  await answer('/cart/addressChange', { query: { terminalID: point, isDelivery: false } });
  await answer('/cart/setOrderData', { query: { name: 'Анна', phone: '79000000000', paymentType: 1 } });
  const { OrderID } = await answer('/ajax/sendOrderV3', { method: 'POST' });
  expect(await answer('/api/json/order', { query: { id: OrderID } })).toMatchObject({ SumTotal: total });
  // Another session can't look the order up, even with its ID.
  expect((await ask('/api/json/order', { session: 'B', query: { id: OrderID } })).json().error.code).not.toBe(
    0,
  );

  const after = await cartOf('A');
  expect(after.counts).toEqual([]);
  // The order type goes with the cart, but the guest's name is kept for the next order.
  expect(after.state.OrderType).toBeNull();
  expect(after.state.StateOrderData.Name).toBe('Анна');
});

test('a guest signs in with the code that was sent, after a captcha that is good for one call', async () => {
  const phone = '+79000000000';
  const { token } = JSON.parse((await send(`${server.url}/captcha/token?kind=invisible`)).text);
  const order = (field: string) =>
    ask('/api/json/user/verifyMainContactV3', { form: { phone, [field]: token } });
  // The same token under the wrong field name is refused without being used up, since the next
  // call still succeeds with it. The third call fails because that success has spent it.
  expect((await order('g-recaptcha-response')).json().error.code).toBe(14);
  expect((await order('g-recaptcha-response-v3')).json().answer).toMatchObject({ CodeLength: 4 });
  expect((await order('g-recaptcha-response-v3')).json().error.code).toBe(14);

  const enter = async (code: string) =>
    (await ask('/api/json/user/register', { form: { phone, code } })).json().error.code;
  // The demo hands out the code that would have gone by SMS, so the test needs no phone.
  const { code } = JSON.parse((await send(`${server.url}/demo/codes/${phone}`)).text);
  // A wrong code is refused but doesn't spoil the right one.
  expect(await enter('none')).toBe(2);
  expect(await enter(code)).toBe(0);
  // The number was entered with a plus and is kept as digits only.
  expect((await answer('/api/json/v2/profile')).Phone).toBe('79000000000');
  // Signing in holds for the session that did it, not for others.
  expect((await ask('/api/json/v2/profile', { session: 'B' })).json().error.code).not.toBe(0);
});
