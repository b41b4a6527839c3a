import { configurationStore } from '../app/store';
import { haveAllChangesArrived } from '../checkout/orderData/thunks';
import { type FakeAnswers, fakeServer } from '../core/server/fakeServer';
import type { AppThunk } from '../store/types';
import { flashMessages } from '../theme/flashMessages';
import { fetchClientState } from './clientState/thunks';
import { clearCartContent, removeProductFromCart, restoreCartItem, updateCartProduct } from './lines/thunks';
import { selectOfferSpecifier } from './offers/thunks';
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
