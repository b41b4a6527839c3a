import { configurationStore } from '../app/store';
import { Failing, fakeServer } from '../core/server/fakeServer';
import { alert } from '../platform/alert';
import { triggerLight } from '../platform/haptics';
import { flashMessages } from '../theme/flashMessages';
import { fetchClientState } from './clientState/thunks';
import { addProductToCart, repeatOrder } from './thunks';

jest.mock('../platform/haptics', () => ({ triggerLight: jest.fn() }));

beforeEach(() => {
  jest.useFakeTimers();
  for (const { id } of flashMessages.current()) flashMessages.dismiss(id);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

const refusal = (code: number) => () => Response.json({ error: { code, message: 'no' } });
const changed = { CartChanged: true, AllItemsCount: 1, TotalAmount: 300 };
const question = { MustBeConfirmed: true, Message: 'Replace?' };
const remark = { MustBeConfirmed: false, Message: 'Too late' };

/** Presses the dialog's button and gives the work that this starts its time. */
async function press(button: number): Promise<void> {
  const [, , buttons] = jest.mocked(alert).mock.lastCall ?? [];
  buttons?.[button]?.onPress?.();
  await jest.runAllTimersAsync();
}

/** Adds a dish to the cart of a server with these answers to first and second requests. */
async function add(answer: unknown, agreed?: unknown, isAgreed?: boolean) {
  const requests = fakeServer({
    '/client/state': {},
    '/cart/addProduct': (url: URL) => {
      const said = url.searchParams.has('confirmed') ? agreed : answer;
      if (said instanceof Failing) return new Response('', { status: said.status });
      return typeof said === 'function' ? said() : Response.json({ error: { code: 0 }, answer: said });
    },
  });
  const store = configurationStore();
  const calls: unknown[] = [];
  const onSuccess = () => calls.push('added');
  const onFailure = (message?: string) => calls.push(message ?? 'failed');
  const dish = { productId: 'P', productName: 'Soup' };
  store.dispatch(addProductToCart(dish, onSuccess, onFailure, isAgreed));
  expect(store.getState().cart.addInProgress).toEqual(['P']);
  await jest.advanceTimersByTimeAsync(199);
  const outcome = () => ({
    calls: [...calls],
    sent: requests.map(({ pathname }) => pathname).filter((path) => /^.(cart|client)/.test(path)),
    alerts: jest.mocked(alert).mock.calls.map(([title, message]) => `${title}: ${message}`),
    flashes: flashMessages.current().map(({ message }) => message),
    isAdding: store.getState().cart.addInProgress.length > 0,
  });
  return outcome;
}

const ADD = '/cart/addProduct';
const STATE = '/client/state';
const addingError = 'Ошибка: Произошла ошибка при добавлении продукта в корзину';
const unreachable = 'Не удалось получить ответ от сервера';

test.each([
  ['added', changed, { calls: ['added'], sent: [ADD, STATE], flashes: ['Добавлено'] }],
  [
    'added, with an empty remark',
    { ...changed, OfferCheckReport: { MustBeConfirmed: false, Message: '' } },
    { calls: ['added'], flashes: ['Добавлено'] },
  ],
  [
    'taken without effect',
    { CartChanged: false },
    { calls: ['failed'], sent: [ADD, STATE], alerts: [addingError] },
  ],
  ['refused', refusal(1), { calls: ['failed'], sent: [ADD], alerts: [addingError] }],
  [
    'not on sale',
    refusal(2),
    { calls: ['failed'], sent: [ADD], alerts: [`${addingError}. Продукт не найден`] },
  ],
  [
    'no answer at all',
    new Failing(500),
    { calls: [`${unreachable} (500)`], sent: [ADD, STATE], flashes: [unreachable] },
  ],
  ['something that is no answer', () => new Response('busy'), { calls: ['failed'], alerts: [addingError] }],
])('an add ends as %s', async (_, answer, expected) => {
  const outcome = await add(answer);
  expect(outcome()).toMatchObject({ alerts: [], flashes: [], isAdding: false, ...expected });
  expect(triggerLight).toHaveBeenCalledTimes(outcome().calls[0] === 'added' ? 1 : 0);
});

describe('an offer asks before it lets a dish in', () => {
  const asking = { CartChanged: false, OfferCheckReport: question };

  test.each([
    [
      'yes',
      0,
      changed,
      { calls: ['added'], sent: [ADD, ADD, STATE], flashes: ['Добавлено'], isAdding: false },
    ],
    [
      'yes, and the server repeats its question',
      0,
      { ...changed, OfferCheckReport: question },
      { calls: ['added'], sent: [ADD, ADD, STATE], flashes: ['Добавлено'], isAdding: false },
    ],
    [
      'yes, but in vain',
      0,
      refusal(1),
      { calls: ['failed'], sent: [ADD, ADD], alerts: ['Внимание: Replace?', addingError], isAdding: false },
    ],
    [
      'yes, unheard',
      0,
      new Failing(500),
      { calls: ['failed'], sent: [ADD, ADD, STATE], flashes: [unreachable], isAdding: false },
    ],
    [
      'yes, without effect',
      0,
      { CartChanged: false },
      { calls: ['failed'], sent: [ADD, ADD, STATE], flashes: [], isAdding: false },
    ],
    ['no', 1, changed, { calls: ['failed'], sent: [ADD, STATE], flashes: [], isAdding: false }],
  ])('%s', async (_, button, agreed, expected) => {
    const outcome = await add(asking, agreed);
    expect(outcome()).toMatchObject({ calls: [], sent: [ADD], alerts: ['Внимание: Replace?'] });
    await press(button);
    expect(outcome()).toMatchObject(expected);
  });

  test('unless the answer is known', async () => {
    const outcome = await add(asking, changed, true);
    expect(outcome()).toMatchObject({ calls: ['added'], sent: [ADD, ADD, STATE], alerts: [] });
  });
});

test.each([
  [true, 'added'],
  [false, 'failed'],
])(
  'an offer remarks on a dish (cart changed: %s): the caller hears when the guest has',
  async (CartChanged, call) => {
    const outcome = await add({ CartChanged, OfferCheckReport: remark });
    expect(outcome()).toMatchObject({
      calls: [],
      sent: [ADD, STATE],
      alerts: [],
      flashes: [],
      isAdding: false,
    });
    await jest.advanceTimersByTimeAsync(1);
    expect(outcome()).toMatchObject({ calls: [], alerts: ['Внимание: Too late'] });
    await press(0);
    expect(outcome()).toMatchObject({ calls: [call], sent: [ADD, STATE] });
  },
);

test.each<[string, readings: (number | Failing)[], call: string, told: string]>([
  ['has arrived all the same', [3], 'added', 'Добавлено'],
  ['has arrived, as is seen a moment later', [new Failing(502), 3], 'added', 'Добавлено'],
  ['has never arrived', [2], 'failed', unreachable],
  ['may have arrived, but nobody can tell', Array(3).fill(new Failing(502)), 'failed', unreachable],
])('an add without an answer %s', async (_, readings, call, told) => {
  const units = [2, ...readings];
  fakeServer({
    '/cart/addProduct': () => Promise.reject(new TypeError('Failed to fetch')),
    '/client/state': () => {
      const Count = units.shift();
      if (Count instanceof Failing) return new Response('', { status: Count.status });
      const answer = { Cart: { Content: [{ ID: 'L', ProductID: 'P', Count }] } };
      return Response.json({ error: { code: 0 }, answer });
    },
  });
  const store = configurationStore();
  await store.dispatch(fetchClientState());
  const calls: string[] = [];
  const note = (name: string) => () => calls.push(name);
  store.dispatch(addProductToCart({ productId: 'P' }, note('added'), note('failed')));
  await jest.advanceTimersByTimeAsync(3000);
  expect(calls).toEqual([call]);
  expect(flashMessages.current().map(({ message }) => message)).toEqual([told]);
});

test('the server is told exactly what was chosen', async () => {
  fakeServer({ '/cart/addProduct': changed });
  const store = configurationStore();
  const send = async (...[params]: Parameters<typeof addProductToCart>) => {
    await store.dispatch(addProductToCart(params));
    const [url, init] = jest.mocked(fetch).mock.calls.find(([input]) => String(input).includes(ADD)) ?? [];
    jest.mocked(fetch).mockClear();
    return [String(url).replace(/.*ssid=[^&]*/, ''), decodeURIComponent(String(init?.body))];
  };
  const query = '&availableForRestoration=true';
  expect(await send({ productId: 'P', count: 0, option: null, modifiers: {}, customName: '' })).toEqual([
    query,
    'product[productID]=P&product[count]=1',
  ]);
  const choice = { customName: 'Mine', discountTimeItemId: 'T', modifiers: { M: 2 }, option: 'O', count: 3 };
  expect(await send({ productId: 'P', ...choice })).toEqual([
    query,
    'product[productID]=P&product[count]=3&product[optionID]=O&product[modifiers][M]=2' +
      '&product[discountTimeItemId]=T&product[customName]=Mine',
  ]);
});

test.each<[string, answer: unknown, units: number, call: string]>([
  ['repeated', true, 3, 'repeated'],
  ['refused', refusal(1), 0, 'failed'],
  ['not heard of', new Failing(500), 0, 'failed'],
  ['repeated, but the answer is lost', new Failing(500), 3, 'repeated'],
])('an earlier order is %s: the guest hears what came of it', async (_, answer, Count, call) => {
  const state = { Cart: { Content: [{ ID: 'L', ProductID: 'P', Count }] } };
  const requests = fakeServer({ '/api/json/repeatOrder': answer, '/client/state': state });
  const calls: string[] = [];
  const note = (name: string) => () => calls.push(name);
  const repeated = configurationStore().dispatch(repeatOrder('O1', note('repeated'), note('failed')));
  await jest.runAllTimersAsync();
  await repeated;
  expect(calls).toEqual([call]);
  expect(requests.slice(0, 2).map(({ pathname }) => pathname)).toEqual(['/api/json/repeatOrder', STATE]);
});
