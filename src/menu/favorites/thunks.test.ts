import { waitFor } from '@testing-library/react-native';
import { storeWith } from '../../app/storeWith';
import { convertProfile } from '../../cabinet/profile';
import { logout } from '../../cabinet/thunks';
import { CacheService } from '../../core/CacheService';
import { fakeServer } from '../../core/server/fakeServer';
import { alert } from '../../platform/alert';
import { flashMessages } from '../../theme/flashMessages';
import {
  addProductToFavorites,
  forgetAccountFavorites,
  getFavoritesProducts,
  removeProductFromFavorites,
  resetFavorites,
} from './thunks';

const PATH = '/api/json/favorites';
const cache = CacheService.getInstance();

/** A server with a list of its own. Refuses what is asked of it with the method given. */
function serverWith(list: string[], refused?: string, status = 500) {
  const onServer = new Set(list);
  const asked: string[] = [];
  fakeServer({});
  jest.mocked(fetch).mockImplementation(async (input, init) => {
    const url = new URL(String(input));
    const method = init?.method ?? 'GET';
    if (url.pathname !== PATH) return new Response('{}');
    const id = url.searchParams.get('ProductID');
    asked.push(id ? `${method} ${id}` : method);
    if (method === refused) return new Response('{"error":{"code":5}}', { status });
    if (method === 'POST' && id) onServer.add(id);
    if (method === 'DELETE' && id) onServer.delete(id);
    return new Response(JSON.stringify({ error: { code: 0 }, answer: [...onServer] }));
  });
  return { asked, onServer };
}

const store = storeWith({});
const shown = () => store.getState().data.favoriteProducts;

beforeEach(async () => {
  // The last saved comes first: saved at one time they keep their order.
  jest.spyOn(Date, 'now').mockReturnValue(1_800_000_000_000);
  await Promise.all([cache.resetFavorites(), cache.removeAccountFavorites()]);
  for (const id of ['A', 'B']) await cache.addProductToFavorits(id);
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

test('the device and the server bring together what they have', async () => {
  const { asked } = serverWith(['B', 'C']);
  await store.dispatch(getFavoritesProducts());
  expect(asked).toEqual(['GET', 'POST A']);
  expect([...shown()].sort()).toEqual(['A', 'B', 'C']);
  expect(await cache.getFavoriteProducts()).toEqual(shown());
});

test.each([
  ['has signed out', true],
  ["isn't signed in any more", false],
])("what is on the account of a guest who %s doesn't get onto the next one's", async (_, signsOut) => {
  const guests = storeWith({});
  const enter = (UserID: string) =>
    guests.dispatch({ type: 'GET_PROFILE_SUCCESS', payload: convertProfile({ UserID }) });
  const favorites = () => [...guests.getState().data.favoriteProducts].sort();
  enter('ANNA');
  serverWith(['B', 'C']);
  await guests.dispatch(getFavoritesProducts());
  expect(favorites()).toEqual(['A', 'B', 'C']);

  if (signsOut) {
    fakeServer({ '/ajax/loguot': true, '/client/state': {} });
    await guests.dispatch(logout());
    expect(favorites()).toEqual([]);
  }
  await cache.addProductToFavorits('WITHOUT ACCOUNT');
  enter('BORIS');
  const { onServer } = serverWith(['E']);
  await guests.dispatch(getFavoritesProducts());
  expect([...onServer]).toEqual(['E', 'WITHOUT ACCOUNT']);
  expect(favorites()).toEqual(['E', 'WITHOUT ACCOUNT']);
});

test('a tab shows none of them once he has signed out in another one, nor while the next guest waits for his own', async () => {
  const guests = storeWith({});
  const shownFavorites = () => guests.getState().data.favoriteProducts;
  const enter = async (UserID: string) => {
    guests.dispatch({ type: 'GET_PROFILE_SUCCESS', payload: convertProfile({ UserID }) });
    await guests.dispatch(getFavoritesProducts());
  };
  serverWith(['C']);
  await enter('ANNA');
  for (const id of ['A', 'B', 'C']) await cache.removeProductFromFavorites(id);
  await cache.removeAccountFavorites();
  await guests.dispatch(forgetAccountFavorites());
  expect(shownFavorites()).toEqual([]);

  await enter('ANNA');
  expect(shownFavorites()).toContain('C');
  let answer = () => {};
  fakeServer({
    [PATH]: () => new Promise((resolve) => (answer = () => resolve(Response.json({ error: { code: 0 } })))),
  });
  const entering = enter('BORIS');
  await waitFor(() => expect(shownFavorites()).toEqual([]));
  answer();
  await entering;
});

test('a server that refuses its list gets nothing and changes nothing', async () => {
  const requests = fakeServer({
    [PATH]: () => new Response(JSON.stringify({ error: { code: 5 }, answer: ['C'] })),
  });
  await store.dispatch(getFavoritesProducts());
  expect(requests).toHaveLength(1);
  expect(shown()).toEqual(['A', 'B']);
});

test('without an answer the guest has the list of his device', async () => {
  const { dispatch, getState } = storeWith({ data: { favoritesLoading: true } });
  serverWith([], 'GET');
  await dispatch(getFavoritesProducts());
  expect(getState().data).toMatchObject({ favoriteProducts: ['A', 'B'], favoritesLoading: false });
});

test('a new favourite is on both sides, and the guest is told', async () => {
  const { asked } = serverWith(['A', 'B']);
  await store.dispatch(addProductToFavorites('NEW'));
  expect(asked).toEqual(['GET', 'POST NEW']);
  expect(shown()).toContain('NEW');
  expect(flashMessages.current()).toMatchObject([{ message: 'Добавлено в избранное', duration: 1000 }]);
});

test('what is taken out while the server is slow stays out', async () => {
  const { asked, onServer } = serverWith(['A', 'B']);
  const answer = jest.mocked(fetch).getMockImplementation();
  jest.mocked(fetch).mockImplementation(async (...request) => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    return answer?.(...request) as Promise<Response>;
  });
  await Promise.all([
    store.dispatch(removeProductFromFavorites('A')),
    store.dispatch(removeProductFromFavorites('B')),
    store.dispatch(addProductToFavorites('C')),
    store.dispatch(removeProductFromFavorites('C')),
  ]);
  expect([shown(), await cache.getFavoriteProducts(), [...onServer]]).toEqual([[], [], []]);
  expect(asked.filter((request) => request.startsWith('POST'))).toEqual(['POST C']);
});

test('a favourite that is not deleted stays, and the guest is told; one that is goes at once', async () => {
  serverWith(['A', 'B'], 'DELETE');
  await store.dispatch(getFavoritesProducts());
  await store.dispatch(removeProductFromFavorites('A'));
  expect(shown()).toContain('A');
  const told = () => flashMessages.current().map(({ message }) => message);
  expect(told()).toContain('Не удалось получить ответ от сервера');
  serverWith(['A', 'B'], 'GET');
  await store.dispatch(removeProductFromFavorites('A'));
  expect(shown()).toEqual(['B']);
});

test('a favourite that the server keeps comes back', async () => {
  serverWith(['A', 'B']);
  await store.dispatch(removeProductFromFavorites('A'));
  expect(shown()).toEqual(['B']);
  serverWith(['A', 'B'], 'DELETE');
  await store.dispatch(removeProductFromFavorites('B'));
  expect(shown()).toContain('B');
});

test('the list on the device is emptied where the server keeps none', async () => {
  fakeServer({ [PATH]: () => new Response('{"error":{"code":5}}') });
  await store.dispatch(resetFavorites());
  expect([shown(), await cache.getFavoriteProducts()]).toEqual([[], []]);
  expect(alert).not.toHaveBeenCalled();
});

test.each([500, 200])(
  'the list is emptied on both sides or the guest learns that it was not',
  async (status) => {
    const failing = serverWith(['A', 'B'], 'DELETE', status);
    await store.dispatch(getFavoritesProducts());
    await store.dispatch(resetFavorites());
    expect([...failing.onServer]).toEqual(shown());
    expect(alert).toHaveBeenCalledWith('Не удалость очистить список избранных блюд');

    const { onServer } = serverWith(['A', 'B']);
    await store.dispatch(resetFavorites());
    expect([onServer.size, shown(), await cache.getFavoriteProducts()]).toEqual([0, [], []]);
  },
);
