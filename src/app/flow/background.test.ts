import { Failing, fakeServer } from '../../core/server/fakeServer';
import { storeWith } from '../storeWith';
import { onBackgroundStateChanged, refreshInView } from './background';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  ['in view', 'active', ['/api/json/lightnomenclature', '/client/state', '/api/json/v2/points']],
  ['out of sight', 'background', []],
] as const)(
  'an application that has been %s for hours reads again: %s',
  async (_, backgroundState, paths) => {
    const requests = fakeServer({ '/api/json/lightnomenclature': {} });
    const store = storeWith({ application: { dataLoaded: true, backgroundState }, cabinet: { auth: true } });
    store.dispatch(refreshInView());
    // Nothing comes between the guest and the dish that he is choosing.
    expect(store.getState().data.dataLoading).toBe(false);
    await jest.advanceTimersByTimeAsync(50);
    expect(requests.map(({ pathname }) => pathname)).toEqual(
      paths.length > 0 ? expect.arrayContaining([...paths]) : [],
    );
  },
);

test('a cart that cannot be read again by itself stays before the guest', async () => {
  const requests = fakeServer({ '/client/state': new Failing(500) });
  const store = storeWith({ application: { dataLoaded: true }, clientState: { Cart: { Content: [] } } });
  store.dispatch(refreshInView());
  await jest.advanceTimersByTimeAsync(10_000);
  expect(requests.map(({ pathname }) => pathname)).toContain('/client/state');
  expect(store.getState().clientState.fetchError).toBe(false);
});

test('who comes back has his cart read at once, however long promotions take', async () => {
  const requests = fakeServer({ '/api/json/action': () => new Promise(() => {}) });
  const store = storeWith({
    application: { dataLoaded: true, backgroundState: 'background', startBackgroundTime: 1 },
    // His menu couldn't be read anew the last time.
    restaurants: { askedAt: { menu: 0, promotions: 1 } },
  });
  store.dispatch(onBackgroundStateChanged('active'));
  await jest.advanceTimersByTimeAsync(50);
  const asked = (path: string) => requests.filter(({ pathname }) => pathname === path).length;
  expect(['/api/json/action', '/client/state', '/api/json/lightnomenclature'].map(asked)).toEqual([1, 1, 1]);
});
