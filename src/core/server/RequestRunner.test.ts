/*
 * Checks what a built request tells the store and its callbacks, for one call and for several sent
 * together. Dispatched actions and callback calls go into the one list `told`, as objects and as
 * arrays, so the expectations cover their order as well as their content.
 */
import { Request } from './RequestRunner';
import type { ServerResult } from './types';

/**
 * The HTTP status is 200 even for a refusal; the code in the body makes the difference.
 */
const answered = (answer: unknown, code = 0, message = '') =>
  Promise.resolve({ status: 200, statusText: '', data: { error: { code, message }, answer } });

/** What the store and the callbacks were told, in order. */
let told: unknown[];
beforeEach(() => {
  told = [];
});

const tell =
  (what: string) =>
  (...details: unknown[]) =>
    told.push([what, ...details]);

/**
 * `changeData` replaces the answer by its length, so validation and payload see a number: `[]`
 * succeeds with 0, and `[1, 2, 3]` fails as 3.
 */
const single = (call: () => Promise<ServerResult | undefined>) =>
  new Request.Builder(call)
    .setDispatch((action: unknown) => told.push(action))
    .onStart('START')
    .onSuccess('SUCCESS')
    .onError('ERROR')
    .changeData((answer) => (answer as number[]).length)
    .validation((length) => length !== 3)
    .doOnSuccess(tell('after'))
    .onSuccessCallback(tell('success'))
    .onErrorCallback(tell('error'));

const unsent = { message: 'Произошла ошибка при отправке данных на сервер' };
const lost = new Error('lost');

// The order differs by failure: with an answer in hand the action comes before the error callback,
// while without one the callback comes first and gets no details.
test.each([
  ['success', () => answered([]), [{ type: 'SUCCESS', payload: 0 }, ['after'], ['success', 0]]],
  ['an empty answer', () => answered(0), [{ type: 'ERROR', error: unsent }, ['error', unsent]]],
  [
    'a refusal',
    () => answered([], 5, 'no'),
    [{ type: 'ERROR', error: { code: 5, message: 'no' } }, ['error', { code: 5, message: 'no' }]],
  ],
  ['an answer that is not valid', () => answered([1, 2, 3]), [{ type: 'ERROR', payload: 3 }, ['error']]],
  ['a lost connection', () => Promise.reject(lost), [['error'], { type: 'ERROR', error: lost }]],
  [
    'no answer at all',
    () => Promise.resolve(undefined),
    [['error'], { type: 'ERROR', error: expect.any(Error) }],
  ],
])('%s is told once, and nothing else', async (_, call, outcome) => {
  await single(call).build().send();
  expect(told).toEqual([{ type: 'START' }, ...outcome]);
});

describe('calls sent together', () => {
  const settled = () => new Promise(setImmediate);
  // The `changeData` list goes by position: its one function handles `ranks`, and `clientRank`
  // passes unchanged.
  const pair = (first: Promise<ServerResult>, second = answered({ Status: 1 })) =>
    new Request.Builder<Record<string, unknown>>({ ranks: () => first, clientRank: () => second })
      .setDispatch((action: unknown) => told.push(action))
      .onStart('START')
      .onFinish('FINISH')
      .onError('ERROR')
      .changeData([
        (answer) => {
          const { Ranks } = answer as { Ranks?: unknown };
          // A conversion that throws costs only its own entry; the other answer still finishes.
          if (!Ranks) throw new Error('no ranks');
          return Ranks;
        },
      ])
      .validation(({ clientRank }) => clientRank !== undefined);

  test('finish with what could be used of them', async () => {
    await pair(answered({ Ranks: [1] }))
      .build()
      .send();
    await pair(answered({})).build().send();
    await settled();
    // Skips two STARTs. They stand together because `send()` resolves before its FINISH is told,
    // so the second request starts in between.
    expect(told.slice(2)).toEqual([
      { type: 'FINISH', payload: { ranks: [1], clientRank: { Status: 1 } } },
      { type: 'FINISH', payload: { clientRank: { Status: 1 } } },
    ]);
  });

  test('fail as a whole when the rest is not valid, or when one gets no answer', async () => {
    // A null answer leaves `clientRank` undefined, so validation fails although `ranks` could be
    // used.
    await pair(answered({ Ranks: [1] }), answered(null))
      .build()
      .send();
    // Lets the first request tell its ERROR before the second one starts.
    await settled();
    // A rejected call fails both, and the action carries the rejection itself instead of a text.
    await pair(Promise.reject(lost)).build().send();
    await settled();
    expect(told).toEqual([
      { type: 'START' },
      { type: 'ERROR', error: 'Не валидные данные' },
      { type: 'START' },
      { type: 'ERROR', error: lost },
    ]);
  });

  test('are told one by one where each has its types', async () => {
    // Types go by position as well: the first call has only a success type, the second only an
    // error type. Neither FINISH nor the common ERROR is told then.
    await pair(answered({ Ranks: [1] }), answered(null))
      .onSuccess(['RANKS'])
      .onError([undefined, 'NO_RANK'])
      .build()
      .send();
    await settled();
    expect(told.slice(1)).toEqual([
      { type: 'RANKS', payload: [1] },
      { type: 'NO_RANK', error: 'Произошла ошибка при получении данных: clientRank' },
    ]);
  });
});
