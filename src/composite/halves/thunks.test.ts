/*
 * Sends a dish of two halves to a fake server and checks, for each kind of answer, which callback
 * runs and what the guest is told. The cases cover success, a cart left unchanged, a refusal, an
 * unreadable answer and an HTTP error.
 */
import { configurationStore } from '../../app/store';
import { fakeServer } from '../../core/server/fakeServer';
import { flashMessages } from '../../theme/flashMessages';
import { addHalvesToCart } from './thunks';

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const request = {
  product: { productID: 'PIZZA', optionID: '', count: 1 },
  slots: [{ ID: 'LEFT', ProductID: 'RED', OptionID: '' }],
};
/**
 * Refusals also come with HTTP status 200; only `code` tells them apart. The message of a refusal
 * is not shown, while that of an unchanged cart is.
 */
const answer = (CartChanged: boolean, message = '', code = 0) =>
  Response.json({ error: { code, message }, answer: { CartChanged } });

test.each<[string, () => Response, string, string]>([
  ['is added', () => answer(true), 'added', 'Добавлено в корзину'],
  ['is sold out', () => answer(false, 'Закончилась'), 'failed', 'Закончилась'],
  [
    'is left out without a word',
    () => answer(false),
    'failed',
    'Произошла ошибка при добавлении продукта в корзину',
  ],
  ['is refused', () => answer(false, 'no', 1), 'failed', 'Произошла ошибка на сервере'],
  ['meets a server that talks nonsense', () => new Response('busy'), 'failed', 'Произошла ошибка на сервере'],
  [
    'meets no server',
    () => new Response('', { status: 502 }),
    'failed',
    'Не удалось получить ответ от сервера (502)',
  ],
])('a pizza in halves %s', async (_case, respond, end, message) => {
  const requests = fakeServer({ '/client/state': {}, '/cart/addProduct': respond });
  const ends: string[] = [];
  const { dispatch } = configurationStore();
  dispatch(
    addHalvesToCart(
      request,
      () => ends.push('added'),
      () => ends.push('failed'),
    ),
  );
  // The async variant also lets promises settle, so the whole thunk has run before the checks.
  await jest.advanceTimersByTimeAsync(100);
  // Compares the whole list, so a second callback would fail the test too.
  expect(ends).toEqual([end]);
  expect(flashMessages.current().at(-1)?.message).toBe(message);
  const sent = requests.find(({ pathname }) => pathname === '/cart/addProduct');
  expect(sent?.search).toMatch(/availableForRestoration=true$/);
});
