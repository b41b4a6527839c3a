import { storeWith } from '../app/storeWith';
import { checkPartialPayLimit, updateUserPartialPointsInfo } from '../checkout/partialPay/actions';
import { fakeServer } from '../core/server/fakeServer';

afterEach(() => jest.restoreAllMocks());

const POINTS = '/cart/partialpay/state';

test.each<[string, object, string[]]>([
  ['above the limit', { partialPayPoints: 500 }, ['usedPoints=300']],
  ['at the limit', { partialPayPoints: 300 }, []],
  ['never used', {}, []],
])('checkout lowers points to what the cart takes: %s', async (_, cartState, expected) => {
  fakeServer({ [POINTS]: { PartialPayPoints: 300 }, '/client/state': {} });
  const store = storeWith({ partialPay: { enabled: true, allowed: true, maxBoundary: 300, cartState } });
  await store.dispatch(checkPartialPayLimit());
  const bodies = jest.mocked(fetch).mock.calls.filter(([url]) => String(url).includes(POINTS));
  expect(bodies.map(([, init]) => init?.body)).toEqual(expected);
  if (expected.length > 0) expect(store.getState().partialPay.cartState.partialPayPoints).toBe(300);
});

test('the balance is asked for until the server knows it, and only while the guest is signed in', async () => {
  jest.useFakeTimers();
  const answer = { PartialPayEnabled: true, BalanceInitialized: false, TotalPoints: 0 };
  const requests = fakeServer({ [POINTS]: answer });
  await storeWith({}).dispatch(updateUserPartialPointsInfo());
  expect(requests).toHaveLength(0);

  const store = storeWith({ cabinet: { auth: true } });
  await store.dispatch(updateUserPartialPointsInfo());
  await jest.advanceTimersByTimeAsync(2000);
  expect(requests).toHaveLength(3);

  Object.assign(answer, { BalanceInitialized: true, TotalPoints: 120 });
  await jest.advanceTimersByTimeAsync(5000);
  expect(requests).toHaveLength(4);
  expect(store.getState().partialPay.totalPoints).toBe(120);
  jest.useRealTimers();
});

test('after a failed order the cart is read again', async () => {
  const requests = fakeServer({ '/client/state': {} });
  const store = storeWith({});
  await store.dispatch({ type: 'ORDER_POST_ERROR' });
  expect(requests.filter(({ pathname }) => pathname === '/client/state')).toHaveLength(1);
});
