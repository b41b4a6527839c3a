/*
 * Checks how the guest's points are fetched: when the question is repeated, what ends the loading
 * and whose answer counts. The tests dispatch the thunks to a store with a signed-in guest, move
 * fake time on, and look at the number of requests and at the cabinet's state. Several swap the
 * fake server midway, so that an old request still hangs while a new one is answered.
 */
import { storeWith } from '../../app/storeWith';
import { fakeServer } from '../../core/server/fakeServer';
import { beginLoad } from '../../store/restaurantWork';
import { resetUserAuthCache } from '../actions';
import { getPointsRecursive, getPointsSingleTask } from './thunks';

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const POINTS = '/api/json/v2/points';
/**
 * Makes a new Response for each request, since a body can be read just once.
 */
const refused = (code: number) => () => new Response(JSON.stringify({ error: { code, message: 'нет' } }));
const guest = () => storeWith({ cabinet: { auth: true } });

test('an uncounted balance is asked for six times, by one chain alone', async () => {
  const requests = fakeServer({ [POINTS]: { Balance: 0, BalanceLoaded: false } });
  const store = guest();
  store.dispatch(getPointsRecursive());
  await jest.advanceTimersByTimeAsync(3000);
  // The first chain is still going and has asked twice by now. A chain of its own would make this
  // a third request.
  store.dispatch(getPointsRecursive());
  expect(requests).toHaveLength(2);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(requests).toHaveLength(6);
  // After the last uncounted answer the balance is -1 and not the server's 0, which could pass for
  // a real one.
  expect(store.getState().cabinet).toMatchObject({
    points: { 2: -1 },
    pointsLoading: false,
    pointsError: 'Ошибка при получении баллов',
  });
});

test('a single question lets the chain ask once more', async () => {
  const requests = fakeServer({ [POINTS]: { Balance: 0, BalanceLoaded: false } });
  const store = guest();
  store.dispatch(getPointsRecursive());
  await jest.advanceTimersByTimeAsync(100);
  // At 100 ms the chain is between two questions. The total of 3 is its first, this single one and
  // one more from the chain, against six when it is left alone.
  store.dispatch(getPointsSingleTask());
  await jest.advanceTimersByTimeAsync(60_000);
  expect(requests).toHaveLength(3);
});

// A balance of 0 is a proper outcome once BalanceLoaded is true. Code 2 says that there is no
// bonus system, while code 1 is an error to show.
test.each([
  ['a balance', { Balance: 0, BalanceLoaded: true }, { points: { 2: 0 }, balanceLoaded: true }],
  ['no bonus system', refused(2), { bonusSystemAbsent: true, balanceLoaded: false }],
  ['a refusal', refused(1), { points: { 2: -1 }, pointsError: expect.any(String) }],
  ['another status', () => new Response(null, { status: 204 }), { pointsError: expect.any(String) }],
])('%s ends the loading', async (_, answer, outcome) => {
  fakeServer({ [POINTS]: answer });
  const store = guest();
  // The clock isn't moved here, so awaiting the thunk also proves that none of these answers makes
  // it wait for another try.
  await store.dispatch(getPointsRecursive());
  expect(store.getState().cabinet).toMatchObject({ ...outcome, pointsLoading: false });
});

test('a server that hangs keeps nobody from asking again', async () => {
  fakeServer({ [POINTS]: () => new Promise(() => {}) });
  const store = guest();
  store.dispatch(getPointsRecursive());
  // The request itself never ends, so the loading has to be given up by time, within these 16
  // seconds.
  await jest.advanceTimersByTimeAsync(16_000);
  expect(store.getState().cabinet).toMatchObject({
    pointsLoading: false,
    pointsError: expect.stringMatching(/./),
  });
  fakeServer({ [POINTS]: { Balance: 7, BalanceLoaded: true } });
  await store.dispatch(getPointsRecursive());
  expect(store.getState().cabinet.points).toEqual({ 2: 7 });
});

test('nobody asks on for a guest who has signed out', async () => {
  const requests = fakeServer({ [POINTS]: { Balance: 0, BalanceLoaded: false } });
  const store = guest();
  store.dispatch(getPointsRecursive());
  await jest.advanceTimersByTimeAsync(100);
  store.dispatch(resetUserAuthCache());
  await jest.advanceTimersByTimeAsync(60_000);
  // The question from before signing out is the one request; the waiting chain must not ask again.
  // Requests to other paths don't count.
  expect(requests.filter(({ pathname }) => pathname === POINTS)).toHaveLength(1);
});

test("a restaurant's load that begins anew asks once more", async () => {
  fakeServer({ [POINTS]: () => new Promise(() => {}) });
  const store = guest();
  store.dispatch(getPointsRecursive());
  beginLoad(store.dispatch, store.getState);
  store.dispatch({ type: 'RESTAURANT_SELECTED', restaurant: 'R', domain: '' });
  fakeServer({ [POINTS]: { Balance: 7, BalanceLoaded: true } });
  // Were this to join the hanging question of the earlier load, the await would never finish.
  await store.dispatch(getPointsRecursive());
  expect(store.getState().cabinet).toMatchObject({ points: { 2: 7 }, pointsLoading: false });
});

test("the next guest's points are asked for at once, and those of the last one never arrive", async () => {
  // Replaced by the resolver of the pending request, so that the test decides when the old answer
  // arrives.
  let answerLate = (_: Response) => {};
  fakeServer({ [POINTS]: () => new Promise<Response>((resolve) => (answerLate = resolve)) });
  const store = guest();
  const late = store.dispatch(getPointsRecursive());
  // Lets the first request reach the server before the guest signs out; until then answerLate does
  // nothing.
  await jest.advanceTimersByTimeAsync(0);
  store.dispatch(resetUserAuthCache());

  const requests = fakeServer({ [POINTS]: { Balance: 7, BalanceLoaded: true } });
  await store.dispatch(getPointsRecursive());
  expect(requests).toHaveLength(1);
  const answer = { Balance: 999, BalanceLoaded: true };
  answerLate(new Response(JSON.stringify({ error: { code: 0, message: '' }, answer })));
  // Waits until the old thunk has dealt with the 999. Checked earlier, the 7 would prove nothing.
  await late;
  expect(store.getState().cabinet.points).toEqual({ 2: 7 });
});
