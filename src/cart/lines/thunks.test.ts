import { configurationStore } from '../../app/store';
import { Failing, fakeServer } from '../../core/server/fakeServer';
import { alert } from '../../platform/alert';
import type { AppThunk } from '../../store/types';
import { flashMessages } from '../../theme/flashMessages';
import {
  clearCartContent,
  deleteAllFromCart,
  removeProductFromCart,
  restoreCartItem,
  updateCartProduct,
} from './thunks';

/** What a guest reads at the top of the screen, which is nothing when a test begins. */
const told = () => flashMessages.current().map(({ message }) => message);
const noAnswer = 'Не удалось получить ответ от сервера';
const notDone = 'При обновлении корзины произошла ошибка';

beforeEach(() => {
  for (const { id } of flashMessages.current()) flashMessages.dismiss(id);
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

const refused = () => Response.json({ error: { code: 1, message: 'no' } });
const unanswered = new Failing(500);
const line = { ID: 'L' };
const UPDATE = '/cart/updateProduct';
const REMOVE = '/cart/removeProduct';
const STATE = '/client/state';

/** Does the work and tells which requests it sent, as path and own parameters. */
async function requestsOf(work: AppThunk, answer: unknown, state: object = {}): Promise<string[]> {
  const paths = [UPDATE, REMOVE, '/cart/restoreProduct', '/cart/removeCartContent'];
  const answers = Object.fromEntries(paths.map((path) => [path, answer]));
  const requests = fakeServer({ ...answers, [STATE]: state });
  await configurationStore().dispatch(work);
  return requests
    .filter(({ pathname }) => pathname === STATE || paths.includes(pathname))
    .map(({ pathname, search }) => pathname + search.replace(/^.*ssid=[^&]*/, ''));
}

describe('another count', () => {
  const remark = { MustBeConfirmed: false, Message: 'Only two' };

  test.each<[string, unknown, dialogs: string[], flashes: string[], isTakenBack: boolean, found?: object]>([
    ['changes the cart', { CartChanged: true }, [], [], false],
    ['comes with a remark', { CartChanged: true, OfferCheckReport: remark }, ['Only two'], [], false],
    [
      'changes nothing',
      { CartChanged: false },
      ['Произошла ошибка при добавлении продукта в корзину'],
      [],
      true,
    ],
    [
      'changes nothing, as an offer explains',
      { CartChanged: false, OfferCheckReport: remark },
      ['Only two'],
      [],
      true,
    ],
    ['is refused', refused, [], [notDone], true],
    ['gets no answer, but may have arrived', unanswered, [], [noAnswer], true],
    ['is sent twice by a browser', { CartChanged: false }, [], [], false, { ID: 'L', Count: 3 }],
  ])('%s', async (_, answer, dialogs, flashes, isTakenBack, found = line) => {
    const onUnchanged = jest.fn();
    const state = { Cart: { Content: [found] } };
    const sent = await requestsOf(updateCartProduct(line, 3, onUnchanged), answer, state);
    expect(sent).toEqual([`${UPDATE}&item=L&count=3`, STATE]);
    expect(jest.mocked(alert).mock.calls.map(([, message]) => message)).toEqual(dialogs);
    expect(onUnchanged).toHaveBeenCalledTimes(isTakenBack ? 1 : 0);
    expect(told()).toEqual(flashes);
  });
});

test('of the counts of a line that wait for others, only the last one is sent', async () => {
  const wishes = [updateCartProduct(line, 6), updateCartProduct({ ID: 'M' }, 2), updateCartProduct(line, 8)];
  const press: AppThunk = async (dispatch) => {
    await Promise.all(wishes.map((wish) => dispatch(wish)));
  };
  const sent = await requestsOf(press, { CartChanged: true });
  expect(sent).toEqual([`${UPDATE}&item=M&count=2`, `${UPDATE}&item=L&count=8`, STATE]);
});

test('a count that changes nothing is no failure once the guest has ordered another one', async () => {
  const store = configurationStore();
  let next: Promise<void> | undefined;
  fakeServer({
    [UPDATE]: ({ searchParams }: URL) => {
      const CartChanged = searchParams.get('count') === '8';
      if (!CartChanged) next = store.dispatch(updateCartProduct(line, 8));
      return Response.json({ error: { code: 0 }, answer: { CartChanged } });
    },
    [STATE]: { Cart: { Content: [{ ID: 'L', RealCount: 8 }] } },
  });
  await store.dispatch(updateCartProduct(line, 6));
  await next;
  expect(alert).not.toHaveBeenCalled();
});

const stillThere = { Cart: { Content: [line] } };

test.each<[string, unknown, state: object, flashes: string[], isTakenBack: boolean]>([
  ['changes the cart', { CartChanged: true }, {}, [], false],
  ['leaves the line there', { CartChanged: true }, stillThere, [], true],
  ['changes nothing', { CartChanged: false }, stillThere, [notDone], true],
  ['finds the line gone already', { CartChanged: false }, {}, [], false],
  ['is refused', refused, stillThere, [notDone], true],
  ['gets no answer, but may have arrived', unanswered, {}, [noAnswer], true],
])('a deletion that %s', async (_, answer, state, flashes, isTakenBack) => {
  const onUnchanged = jest.fn();
  const sent = await requestsOf(deleteAllFromCart(line, 2, 0, onUnchanged), answer, state);
  expect(sent).toEqual([`${REMOVE}&item=L&count=2`, STATE]);
  expect(onUnchanged).toHaveBeenCalledTimes(isTakenBack ? 1 : 0);
  expect(told()).toEqual(flashes);
});

test.each([
  ['another count', updateCartProduct],
  [
    'a deletion',
    (item: typeof line, count: number, then: () => void) => deleteAllFromCart(item, count, 0, then),
  ],
  [
    'an empty cart',
    (_line: typeof line, _count: number, then: () => void): AppThunk =>
      (dispatch) =>
        dispatch(clearCartContent()).then(then),
  ],
])('%s without an answer: the guest soon sees what was in the cart', async (_, change) => {
  jest.useFakeTimers();
  const silence = () => new Promise(() => {});
  fakeServer({ [UPDATE]: silence, [REMOVE]: silence, '/cart/removeCartContent': silence, [STATE]: silence });
  const onUnchanged = jest.fn();
  configurationStore().dispatch(change(line, 2, onUnchanged));
  await jest.advanceTimersByTimeAsync(20_000);
  jest.useRealTimers();
  expect(onUnchanged).toHaveBeenCalled();
  expect(told()).toEqual([noAnswer]);
});

test.each([
  ['a changed cart', { CartChanged: true }],
  ['a refusal', refused],
  ['no answer', unanswered],
])('after a present was taken out the cart is read again: %s', async (_, answer) => {
  const sent = await requestsOf(removeProductFromCart({ cartProductId: 'L' }), answer);
  expect(sent).toEqual([`${UPDATE}&item=L&count=0`, STATE]);
});

test.each<[string, AppThunk, string, string[]]>([
  ['restored', restoreCartItem('L'), '/cart/restoreProduct&item=L&confirmed=false', [notDone]],
  [
    'cleared',
    clearCartContent(true),
    '/cart/removeCartContent&onlyUnavailable=true',
    ['Не удалось очистить корзину'],
  ],
])('what was %s is seen once the server agrees', async (_, work, request, complaints) => {
  expect(await requestsOf(work, true)).toEqual([request, STATE]);
  expect(await requestsOf(work, unanswered)).toEqual([request]);
  expect(await requestsOf(work, false)).toEqual([request]);
  expect(told()).toEqual([noAnswer, ...complaints]);
});
