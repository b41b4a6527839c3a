import { storeWith } from '../../app/storeWith';
import { Failing, fakeServer } from '../../core/server/fakeServer';
import { resetUserAuthCache } from '../actions';
import { getReferralCode, postReferralCode } from './thunks';

const CODE = '/api/json/referral-code';
const refused =
  (code: number, message = '') =>
  () =>
    new Response(JSON.stringify({ error: { code, message } }));
const lisa = { Code: { Text: 'ЛИСА', Created: 1 }, OrdersCount: 2, OrdersSum: 900 };

afterEach(() => jest.restoreAllMocks());

/** A guest of a restaurant that has shown him another code before. */
const guest = () =>
  storeWith({
    cabinet: { auth: true },
    referral: { referralDisabled: false, code: { text: 'СТАРЫЙ' }, getError: 'lost' },
  });

test.each<[string, unknown, object]>([
  ['the code', lisa, { code: { text: 'ЛИСА' }, ordersSum: 900, referralDisabled: false }],
  ['none yet', null, { code: {}, ordersCount: 0, referralDisabled: false, getError: null }],
  ['no such codes', refused(32), { referralDisabled: true, getError: null }],
  ['another refusal', refused(1, 'нет'), { getError: 'нет' }],
  ['an unreadable answer', 'ЛИСА', { getError: 'Не валидные данные' }],
  ['a failure', new Failing(500), { getError: expect.stringMatching(/./) }],
])('asked for his code, the server answers %s', async (_, answer, outcome) => {
  fakeServer({ [CODE]: answer });
  const store = guest();
  await store.dispatch(getReferralCode());
  expect(store.getState().referral).toMatchObject({ ...outcome, loading: false });
});

test.each<[string, unknown, object]>([
  [
    'takes it',
    (_url: URL, init?: RequestInit) => {
      const Text = new URLSearchParams(String(init?.body)).get('code');
      return Response.json({ answer: { Code: { Text } } });
    },
    { code: { text: 'Лиса' }, postError: null },
  ],
  ['has it already', refused(64), { postError: 'Промокод с таким текстом уже существует' }],
  ['refuses it', refused(5, 'Слишком коротко'), { postError: 'Слишком коротко' }],
  ['says nothing', null, { postError: expect.stringMatching(/./) }],
  ['fails', new Failing(500), { postError: expect.stringMatching(/./) }],
  [
    'refuses it, and tells of a guest without a code',
    (_url: URL, init?: RequestInit) =>
      init?.method === 'POST'
        ? refused(5, 'Слишком коротко')()
        : Response.json({ answer: { OrdersCount: 0 } }),
    { postError: 'Слишком коротко' },
  ],
  [
    'takes it, and its answer gets lost',
    (_url: URL, init?: RequestInit) =>
      init?.method === 'POST' ? new Response('', { status: 504 }) : Response.json({ answer: lisa }),
    { code: { text: 'ЛИСА' }, postError: null },
  ],
])('given a new code, the server %s', async (_, answer, outcome) => {
  fakeServer({ [CODE]: answer });
  const store = guest();
  await store.dispatch(postReferralCode('Лиса '));
  expect(store.getState().referral).toMatchObject({ ...outcome, loading: false });
});

test('neither the next guest nor another restaurant sees the code', async () => {
  for (const leave of [resetUserAuthCache(), { type: 'FULL_RESET' } as const]) {
    fakeServer({ [CODE]: lisa });
    const store = guest();
    const late = store.dispatch(getReferralCode());
    store.dispatch(leave);
    await late;
    expect(store.getState().referral).toMatchObject({ code: {}, referralDisabled: true, loading: false });
  }
});
