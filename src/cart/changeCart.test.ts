import { configurationStore } from '../app/store';
import { haveAllChangesArrived } from '../checkout/orderData/thunks';
import { keepOrder } from '../checkout/placing/keepOrder';
import { Failing, type FakeAnswers, fakeServer } from '../core/server/fakeServer';
import { alert } from '../platform/alert';
import { beginLoad } from '../store/restaurantWork';
import type { AppThunk } from '../store/types';
import { flashMessages } from '../theme/flashMessages';
import { changeOrderType, fetchClientState } from './clientState/thunks';
import {
  clearCartContent,
  deleteAllFromCart,
  removeProductFromCart,
  restoreCartItem,
  updateCartProduct,
} from './lines/thunks';
import { cancelOfferSpecifier, selectOfferSpecifier } from './offers/thunks';
import { postPromoCode, removePromoCode } from './promo/thunks';
import { cartProductsCountSelector } from './selectors';
import { addProductToCart } from './thunks';

beforeEach(() => {
  jest.useFakeTimers();
  for (const { id } of flashMessages.current()) flashMessages.dismiss(id);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const told = () => flashMessages.current().map(({ message }) => message);
const noAnswer = 'Не удалось получить ответ от сервера';
const cartOf = (Count: number) => ({ Cart: { Content: [{ ID: 'L', ProductID: 'P', Count }] } });

/** A guest with one dish in his cart, and a server that answers to this path when it is told to. */
async function start(path: string) {
  let answer = () => {};
  const taken = { error: { code: 0, message: '' }, answer: { CartChanged: true } };
  const waiting = new Promise<Response>((resolve) => {
    answer = () => resolve(Response.json(taken));
  });
  const answers: FakeAnswers = { [path]: () => waiting, '/client/state': cartOf(1) };
  fakeServer(answers);
  const store = configurationStore();
  await store.dispatch(fetchClientState());
  return { answers, store, answer };
}

const line = { ID: 'L' };

/** Takes a second and a half for the first change, and next to none for those after it. */
function startOvertaking() {
  let delay = 1500;
  const held = { count: 5, offer: 'none', type: 0 };
  const changing = (change: (params: URLSearchParams) => void) => async (url: URL) => {
    const time = delay;
    delay = 100;
    await new Promise((resolve) => setTimeout(resolve, time));
    const { count } = held;
    change(url.searchParams);
    return Response.json({ error: { code: 0 }, answer: { CartChanged: count > 0 } });
  };
  fakeServer({
    '/cart/updateProduct': changing((params) => {
      if (held.count > 0) held.count = Number(params.get('count'));
    }),
    '/cart/removeProduct': changing((params) => {
      held.count -= Number(params.get('count'));
    }),
    '/cart/removeCartContent': changing(() => {
      held.count = 0;
    }),
    '/cart/chooseOffer': changing((params) => {
      held.offer = params.get('offerID') ?? '';
    }),
    '/cart/cancelOffer': changing(() => {
      held.offer = 'none';
    }),
    '/cart/orderType': changing((params) => {
      held.type = Number(params.get('orderType'));
    }),
    '/client/state': () =>
      Response.json({
        error: { code: 0 },
        answer: { OrderType: held.type, ...(held.count ? cartOf(held.count) : { Cart: { Content: [] } }) },
      }),
  });
  return held;
}

test.each<[string, AppThunk[], seen: number[]]>([
  ['a unit more, then two less', [updateCartProduct(line, 6), updateCartProduct(line, 4)], [5, 4]],
  ['a unit more, then none', [updateCartProduct(line, 6), deleteAllFromCart(line, 5)], [5, 6, 0]],
  ['a unit more, then an empty cart', [updateCartProduct(line, 6), clearCartContent()], [5, 0]],
  ['pick-up, then delivery', [changeOrderType(1), changeOrderType(0)], [5]],
  ['an offer, then none', [selectOfferSpecifier('group', 'offer'), cancelOfferSpecifier('group')], [5]],
])(
  '%s: the last wish holds, however slowly the first one goes, and nobody complains',
  async (_, wishes, seen) => {
    const held = startOvertaking();
    const store = configurationStore();
    await store.dispatch(fetchClientState());
    const counts = new Set<number>();
    store.subscribe(() => counts.add(cartProductsCountSelector(store.getState())));
    for (const wish of wishes) {
      store.dispatch(wish);
      await jest.advanceTimersByTimeAsync(200);
    }
    await jest.advanceTimersByTimeAsync(3000);
    expect(held).toEqual({ count: seen.at(-1), offer: 'none', type: 0 });
    expect([...counts]).toEqual(seen);
    expect(told()).toEqual([]);
    expect(alert).not.toHaveBeenCalled();
  },
);

test.each<[string, string, AppThunk]>([
  ['another count', '/cart/updateProduct', updateCartProduct(line, 2)],
  ['a present taken out', '/cart/updateProduct', removeProductFromCart(line)],
  ['a line brought back', '/cart/restoreProduct', restoreCartItem('L')],
  ['an emptied cart', '/cart/removeCartContent', clearCartContent()],
  ['an offer', '/cart/chooseOffer', selectOfferSpecifier('group', 'offer')],
  ['a promo code taken off', '/cart/disablePromo', removePromoCode()],
])(
  '%s, and a silent server: the guest and his order wait 15 s, he is told once, and a later answer counts',
  async (_, path, change) => {
    const { answers, store, answer } = await start(path);
    store.dispatch(change);
    const order = store.dispatch(haveAllChangesArrived());
    await jest.advanceTimersByTimeAsync(14_900);
    expect(told()).toEqual([]);
    await jest.advanceTimersByTimeAsync(100);
    expect(told()).toEqual([noAnswer]);
    expect(await order).toBe(false);

    answers['/client/state'] = cartOf(2);
    answer();
    await jest.advanceTimersByTimeAsync(0);
    expect(cartProductsCountSelector(store.getState())).toBe(2);
  },
);

test('a dish whose new count can’t be read stays as it is, and the guest reads that', async () => {
  const { answers, store, answer } = await start('/cart/updateProduct');
  const removed = jest.fn();
  answers['/cart/removeProduct'] = removed;
  answers['/client/state'] = new Failing(502);
  store.dispatch(updateCartProduct(line, 2));
  const onUnchanged = jest.fn();
  store.dispatch(deleteAllFromCart(line, 1, undefined, onUnchanged));
  answer();
  await jest.advanceTimersByTimeAsync(5000);
  expect([removed.mock.calls.length, told(), onUnchanged.mock.calls.length]).toEqual([0, [noAnswer], 1]);
});

describe('a count that gets no answer', () => {
  const second = { ID: 'M' };
  const removals = (answers: FakeAnswers) => {
    const sent: string[] = [];
    answers['/cart/removeProduct'] = async ({ searchParams }: URL) => {
      sent.push(`${searchParams.get('item')} ${searchParams.get('count')}`);
      await new Promise((resolve) => setTimeout(resolve, 1500));
      answers['/client/state'] = { Cart: { Content: [] } };
      return Response.json({ error: { code: 0 }, answer: { CartChanged: true } });
    };
    return sent;
  };

  test('stops no other dish', async () => {
    const { answers, store, answer } = await start('/cart/updateProduct');
    const sent = removals(answers);
    store.dispatch(updateCartProduct(line, 2));
    store.dispatch(deleteAllFromCart(second, 1));
    await jest.advanceTimersByTimeAsync(2000);
    expect(sent).toEqual(['M 1']);
    expect(cartProductsCountSelector(store.getState())).toBe(0);
    answer();
    await jest.advanceTimersByTimeAsync(5000);
  });

  test('may have arrived: the dish goes with that unit, and without another word', async () => {
    const { answers, store } = await start('/cart/updateProduct');
    const sent = removals(answers);
    store.dispatch(updateCartProduct(line, 2));
    await jest.advanceTimersByTimeAsync(0);
    answers['/client/state'] = cartOf(2);
    const onUnchanged = jest.fn();
    store.dispatch(updateCartProduct(line, 3));
    store.dispatch(deleteAllFromCart(line, 1, undefined, onUnchanged));
    await jest.advanceTimersByTimeAsync(14_000);
    expect(sent).toEqual([]);
    await jest.advanceTimersByTimeAsync(4000);
    expect(sent).toEqual(['L 2']);
    expect(told()).toEqual([noAnswer]);
    expect(onUnchanged).not.toHaveBeenCalled();
    expect(cartProductsCountSelector(store.getState())).toBe(0);
  });
});

test.each([
  ['his only dish', [], []],
  ['one of two dishes', [{ ID: 'M', ProductID: 'Q', Count: 1 }], ['Заказ успешно оформлен']],
])(
  'who takes out %s without an answer hears of an order in doubt only what is certain',
  async (_, others, expected) => {
    const { answers, store } = await start('/cart/removeProduct');
    const [dish] = cartOf(1).Cart.Content;
    answers['/client/state'] = { Cart: { Content: [dish, ...others] } };
    await store.dispatch(fetchClientState());
    const sent = store.getState();
    store.dispatch(keepOrder({ step: 'late', isPaidAtBank: false, sentAt: Date.now(), sent }));
    answers['/cart/removeProduct'] = () => Promise.reject(new TypeError('Failed to fetch'));
    answers['/client/state'] = { Cart: { Content: [] } };
    store.dispatch(deleteAllFromCart(line, 1));
    await jest.advanceTimersByTimeAsync(5000);
    expect(jest.mocked(alert).mock.calls.map(([title]) => title)).toEqual(expected);
  },
);

test('the whole cart is cleared after the changes of its dishes, and not at all once the guest has read that it failed', async () => {
  const { answers, store, answer } = await start('/cart/updateProduct');
  const cleared = jest.fn(() => Response.json({ error: { code: 0 }, answer: true }));
  answers['/cart/removeCartContent'] = cleared;
  const change = (count: number) => store.dispatch(updateCartProduct(line, count, jest.fn()));
  change(2);
  await jest.advanceTimersByTimeAsync(0);
  store.dispatch(clearCartContent());
  await jest.advanceTimersByTimeAsync(1000);
  expect(cleared).not.toHaveBeenCalled();
  answer();
  await jest.advanceTimersByTimeAsync(1000);
  expect(cleared).toHaveBeenCalledTimes(1);

  answers['/cart/updateProduct'] = () => new Promise(() => {});
  change(3);
  await jest.advanceTimersByTimeAsync(1000);
  change(4);
  store.dispatch(clearCartContent());
  await jest.advanceTimersByTimeAsync(60_000);
  expect(cleared).toHaveBeenCalledTimes(1);
});

test('a change that still waits when the guest goes to another restaurant is not made there', async () => {
  const held = startOvertaking();
  const store = configurationStore();
  store.dispatch(updateCartProduct(line, 6));
  store.dispatch(clearCartContent());
  await jest.advanceTimersByTimeAsync(1000);
  beginLoad(store.dispatch, store.getState);
  await jest.advanceTimersByTimeAsync(2000);
  expect(held.count).toBe(6);
});

test.each([
  ['arrives late', true, ['Добавлено']],
  ['is taken without an answer', false, ['Добавлено']],
  ['gets lost', undefined, [noAnswer]],
])(
  'a dish that %s: nobody is told to put it in once more before that is known, and the order waits',
  async (_, isAnswered, expected) => {
    const { answers, store, answer } = await start('/cart/addProduct');
    store.dispatch(addProductToCart({ productId: 'P' }));
    const order = store.dispatch(haveAllChangesArrived());
    await jest.advanceTimersByTimeAsync(18_000);
    expect(told()).toEqual([]);
    if (isAnswered !== undefined) answers['/client/state'] = cartOf(2);
    if (isAnswered) answer();
    await jest.advanceTimersByTimeAsync(12_500);
    expect(told()).toEqual(expected);
    expect(await order).toBe(isAnswered !== undefined);
  },
);

test.each<[string, string, AppThunk]>([
  ['an emptied cart', '/cart/removeCartContent', clearCartContent()],
  ['a promo code', '/cart/activePromo', postPromoCode('TEN')],
  ['a promo code taken off', '/cart/disablePromo', removePromoCode()],
])('%s, of which the answer gets lost, is seen in the cart all the same', async (_, path, change) => {
  const { answers, store } = await start(path);
  answers[path] = () => Promise.reject(new TypeError('Failed to fetch'));
  answers['/client/state'] = cartOf(2);
  store.dispatch(change);
  await jest.advanceTimersByTimeAsync(100);
  expect(cartProductsCountSelector(store.getState())).toBe(2);
});
