import { configurationStore } from '../../app/store';
import { globals } from '../../core/globals';
import { Failing, type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import type { DeliveryAndPay } from '../../restaurants/types';
import { beginLoad } from '../../store/restaurantWork';
import { flashMessages } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { changeOrderType, fetchClientState, postServerOrderType, updateClientState } from './thunks';

afterEach(() => jest.restoreAllMocks());

const shownMessages = () => flashMessages.current().map(({ message }) => message);

test('the whole state is replaced, and whoever asked learns of it afterwards', async () => {
  const answers: FakeAnswers = {
    '/client/state': { Hash: 'one', OrderType: 0, Promo: { PromoCode: 'TEN' } },
  };
  fakeServer(answers);
  const store = configurationStore();
  await store.dispatch(fetchClientState());
  answers['/client/state'] = { Hash: 'two', OrderType: 1 };
  const hashes: unknown[] = [];
  await store.dispatch(
    fetchClientState(undefined, ({ Hash }) => hashes.push(Hash, store.getState().clientState.Hash)),
  );
  expect(hashes).toEqual(['two', 'two']);
  expect(store.getState().clientState.Promo).toBeUndefined();
});

test('an answer that was asked for earlier than the one in the store is dropped', async () => {
  const answers: ((state: object) => void)[] = [];
  const askedLater = () => new Promise((resolve) => answers.push((answer) => resolve(jsonOf(answer))));
  const jsonOf = (answer: object) => new Response(JSON.stringify({ error: { code: 0 }, answer }));
  fakeServer({ '/client/state': askedLater });
  const store = configurationStore();
  const hashes: unknown[] = [];
  const readings = ['first', 'second'].map((name) =>
    store.dispatch(fetchClientState(undefined, ({ Hash }) => hashes.push(`${name} sees ${Hash}`))),
  );
  answers[1]?.({ Hash: 'new', OrderType: 0 });
  await readings[1];
  answers[0]?.({ Hash: 'old', OrderType: 0 });
  await readings[0];
  expect(store.getState().clientState.Hash).toBe('new');
  expect(hashes).toEqual(['second sees new', 'first sees new']);
});

test('what the restaurant leaves unanswered is not asked again with each reading: it would take all connections', async () => {
  const path = '/api/json/additional-product';
  let answer = (_: Response) => {};
  const requests = fakeServer({
    '/client/state': { OrderType: 0 },
    [path]: () => new Promise<Response>((resolve) => (answer = resolve)),
  });
  const store = configurationStore();
  const count = () => requests.filter(({ pathname }) => pathname === path).length;
  for (let i = 0; i < 3; i++) await store.dispatch(fetchClientState());
  expect(count()).toBe(1);
  answer(refusal());
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(count()).toBe(2);
  answer(refusal());
});

const refusal = () => new Response('{"error":{"code":7,"message":"closed"}}');

test('half an answer takes neither the order form nor the place, which would go back to the server empty', async () => {
  const Cart = { Content: [{ ID: 'L', ProductID: 'P' }] };
  const order = { StateOrderData: { Name: 'Anna' }, OrderType: 1, SelectedSelfserviceTerminalID: 'T' };
  const answers: FakeAnswers = { '/client/state': { Cart, ...order } };
  fakeServer(answers);
  const store = configurationStore();
  const after = async (answer: object) => {
    answers['/client/state'] = answer;
    await store.dispatch(fetchClientState());
    return store.getState().clientState;
  };
  expect(await after({ Cart, ...order })).toMatchObject(order);
  expect(await after({ Cart })).toMatchObject(order);
  await after({ Cart, Invalid: true, Promo: { PromoCode: 'TEN' } });
  expect(await after({ Cart })).toMatchObject({ Invalid: undefined, Promo: undefined });
  expect((await after({ Cart: { Content: [] }, OrderType: 1 })).StateOrderData).toBeUndefined();
});

test.each([
  ['a failed request', new Failing(500)],
  ['no answer', undefined],
  ['an answer that says nothing', {}],
  ['a refusal', refusal],
])(
  '%s is told to the guest; the last state stays until it is read once more by itself',
  async (_, answer) => {
    jest.useFakeTimers({ doNotFake: ['setImmediate'] });
    const state = { Hash: 'one', OrderType: 0, Cart: { Content: [] } };
    const answers: FakeAnswers = { '/client/state': state };
    const requests = fakeServer(answers);
    const store = configurationStore();
    await store.dispatch(fetchClientState());
    answers['/client/state'] = answer;
    const onFetched = jest.fn();
    await store.dispatch(fetchClientState(undefined, onFetched));
    expect(shownMessages()).toContain('Не удалось получить ответ от сервера');
    expect(store.getState().clientState).toMatchObject({ Hash: 'one', fetchError: true, loading: false });
    expect(onFetched).not.toHaveBeenCalled();

    const readings = () => requests.filter(({ pathname }) => pathname === '/client/state').length;
    await jest.advanceTimersByTimeAsync(59_000);
    expect(readings()).toBe(3);
    const logged = jest
      .mocked(fetch)
      .mock.calls.filter(([, init]) => /client%20state/.test(String(init?.body)));
    expect(logged).toHaveLength(1);
    await store.dispatch(fetchClientState());
    answers['/client/state'] = { ...state, Hash: 'two' };
    await jest.advanceTimersByTimeAsync(3000);
    expect(store.getState().clientState).toMatchObject({ Hash: 'two', fetchError: false });
    jest.useRealTimers();
  },
);

test.each([
  ['delivery where the restaurant delivers', { EnableDeliveryCourier: true, EnableSelfService: true }, '0'],
  ['pick-up where it does not', { EnableDeliveryCourier: false, EnableSelfService: true }, '1'],
  ['a table where there is nothing else', { EnableInHall: true }, '2'],
  ['none where nothing is offered', {}, undefined],
])('a new guest starts with %s', async (_, terms, expected) => {
  const requests = fakeServer({ '/client/state': { Hash: 'one' } });
  const store = configurationStore();
  await store.dispatch(fetchClientState(undefined, undefined, terms));
  const posted = requests.filter(({ pathname }) => pathname === '/cart/orderType');
  expect(posted.map((url) => url.searchParams.get('orderType'))).toEqual(expected ? [expected] : []);
  expect(store.getState().clientState.Hash).toBe('one');
});

test('a type that a bad line has lost is sent once more', async () => {
  const lose = () => Promise.reject(new TypeError('Failed to fetch'));
  const answers: FakeAnswers = { '/client/state': {}, '/cart/orderType': lose };
  const requests = fakeServer(answers);
  const end = configurationStore().dispatch(postServerOrderType(1));
  answers['/cart/orderType'] = true;
  expect(await end).toBeUndefined();
  expect(requests).toHaveLength(2);
});

test('a lost type is not sent to the restaurant that the guest has gone to', async () => {
  const lose = () => Promise.reject(new TypeError('Failed to fetch'));
  const requests = fakeServer({ '/client/state': {}, '/cart/orderType': lose });
  const end = configurationStore().dispatch(postServerOrderType(1));
  const { api } = globals;
  globals.api = { ...api, restaurant: 'other' };
  await end;
  globals.api = api;
  expect(requests).toHaveLength(1);
});

test('a new order type shows before the server knows it', async () => {
  fakeServer({ '/client/state': { OrderType: 1 } });
  const store = configurationStore();
  const changed = store.dispatch(changeOrderType(1));
  expect(store.getState().clientState.OrderType).toBe(1);
  await changed;
});

test.each<[string, object, DeliveryAndPay | undefined]>([
  ['with the old one', { OrderType: 0 }, undefined],
  ['by a server that forgets it with each order', {}, undefined],
  ['by a server that had none yet', {}, { EnableDeliveryCourier: true }],
])(
  'readings that began before the guest chose a type, answered %s, leave his choice alone',
  async (_, old, terms) => {
    const Cart = { Content: [] };
    const answers: FakeAnswers = { '/client/state': { Cart, OrderType: 0 } };
    const requests = fakeServer(answers);
    const store = configurationStore();
    if (!terms) await store.dispatch(fetchClientState());
    const reads: ((type: object) => void)[] = [];
    answers['/client/state'] = () =>
      new Promise((resolve) => {
        reads.push((type) => resolve(Response.json({ error: { code: 0 }, answer: { Cart, ...type } })));
      });
    const readings = [1, 2].map(() => store.dispatch(fetchClientState(undefined, undefined, terms)));
    await new Promise(setImmediate);
    const changed = store.dispatch(changeOrderType(1));
    reads[0]?.(old);
    await readings[0];
    expect(store.getState().clientState.OrderType).toBe(1);
    // By now the server has heard of it.
    await new Promise((resolve) => setTimeout(resolve, 200));
    reads[1]?.(old);
    await readings[1];
    expect(store.getState().clientState.OrderType).toBe(1);
    reads[2]?.({ OrderType: 1 });
    await changed;
    const posted = requests.filter(({ pathname }) => pathname === '/cart/orderType');
    expect(posted.map(({ searchParams }) => searchParams.get('orderType'))).toEqual(['1']);
  },
);

test.each([
  ['not heard of', new Failing(500), 'Не удалось получить ответ от сервера'],
  ['refused', refusal, 'closed'],
])(
  'a type that the server has %s is told, and the guest sees the one that it holds',
  async (_, answer, told) => {
    fakeServer({ '/client/state': { OrderType: 0 }, '/cart/orderType': answer });
    const store = configurationStore();
    await store.dispatch(changeOrderType(1));
    expect(store.getState().clientState.OrderType).toBe(0);
    expect(shownMessages()).toContain(told);
  },
);

test.each([
  [
    'a server that keeps answering oddly is asked ten more times in a run',
    () => new Response(null, { status: 204 }),
    11,
    1,
  ],
  ['a refused request is not repeated', new Failing(500), 1, 1],
])('%s', async (_, answer, sent, next) => {
  const answers: FakeAnswers = { '/cart/orderType': answer };
  const requests = fakeServer(answers);
  const store = configurationStore();
  const post = async () => {
    requests.length = 0;
    await store.dispatch(postServerOrderType(1));
    await new Promise(setImmediate);
    return requests.length;
  };
  expect(await post()).toBe(sent);
  expect(await post()).toBe(next);
  answers['/cart/orderType'] = true;
  expect(await post()).toBe(1);
  answers['/cart/orderType'] = answer;
  expect(await post()).toBe(sent);
  answers['/cart/orderType'] = true;
  await post();
});

test('an answer of the restaurant that the guest has left comes to nothing', async () => {
  const store = configurationStore();
  fakeServer({ '/client/state': { Hash: 'left' } });
  const onFetched = jest.fn();
  const fetched = store.dispatch(fetchClientState(undefined, onFetched));
  beginLoad(store.dispatch, store.getState);
  store.dispatch({ type: 'FULL_RESET' });
  await fetched;
  expect(store.getState().clientState.Hash).toBeUndefined();
  expect(onFetched).not.toHaveBeenCalled();
});

const hang = (_url: URL, { signal }: { signal: AbortSignal }) =>
  new Promise((_, reject) => signal.addEventListener('abort', reject));

test('an order type that the server never answers to gives way to the one that it holds, and can be changed again', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  const answers: FakeAnswers = { '/cart/orderType': hang, '/client/state': { OrderType: 0 } };
  const requests = fakeServer(answers);
  const store = configurationStore();
  for (const sent of [1, 2]) {
    const changed = store.dispatch(changeOrderType(1));
    expect(store.getState().clientState.OrderType).toBe(1);
    await jest.advanceTimersByTimeAsync(31_000);
    await changed;
    expect(store.getState().clientState.OrderType).toBe(0);
    expect(requests.filter(({ pathname }) => pathname === '/cart/orderType')).toHaveLength(sent);
  }
  jest.useRealTimers();
});

test('a restaurant that hangs over its order type does not keep the next one from getting its own', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  const answers: FakeAnswers = { '/cart/orderType': hang, '/client/state': {} };
  const requests = fakeServer(answers);
  const store = configurationStore();
  store.dispatch(changeOrderType(1));
  await jest.advanceTimersByTimeAsync(1000);
  beginLoad(store.dispatch, store.getState);
  answers['/cart/orderType'] = true;
  store.dispatch(fetchClientState(undefined, undefined, { EnableDeliveryCourier: true }));
  await jest.advanceTimersByTimeAsync(1000);
  const posted = requests.filter(({ pathname }) => pathname === '/cart/orderType');
  expect(posted.map(({ searchParams }) => searchParams.get('orderType'))).toEqual(['1', '0']);
  await jest.advanceTimersByTimeAsync(30_000);
  jest.useRealTimers();
});

test('a reading without an end fails after half a minute, unless a newer one has brought the cart', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  const answers: FakeAnswers = { '/client/state': hang };
  fakeServer(answers);
  const store = configurationStore();
  const fetchError = async (time: number) => {
    await jest.advanceTimersByTimeAsync(time);
    return store.getState().clientState.fetchError;
  };
  store.dispatch(fetchClientState());
  expect([await fetchError(29_000), await fetchError(1000)]).toEqual([false, true]);

  store.dispatch(fetchClientState());
  answers['/client/state'] = { Hash: 'one', OrderType: 0 };
  await store.dispatch(fetchClientState());
  expect(await fetchError(30_000)).toBe(false);
  jest.useRealTimers();
});

test('a cart that takes twenty seconds is told of before, and comes all the same', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  const late = async () => {
    await new Promise((resolve) => setTimeout(resolve, 20_000));
    return Response.json({ error: { code: 0 }, answer: { Hash: 'late', OrderType: 0 } });
  };
  fakeServer({ '/client/state': late });
  const store = configurationStore();
  const failure = store.dispatch(updateClientState());
  await jest.advanceTimersByTimeAsync(15_000);
  expect(await failure).toBe(Theme.dictionary.warnings.networkRequestError);
  await jest.advanceTimersByTimeAsync(5000);
  expect(store.getState().clientState.Hash).toBe('late');
  jest.useRealTimers();
});
