import { storeWith } from '../app/storeWith';
import { Failing, type FakeAnswers, fakeServer } from '../core/server/fakeServer';
import { onDataLoaded, refreshMenu, updateNomenclature } from './thunks';

const MENU = '/api/json/lightnomenclature';
const PICTURES = '/api/json/menu/groups';
const picture = { Path: '/upload/picture.png' };
const nomenclature = {
  GroupsMap: { CAT: { Name: 'Супы', ParentGroupID: 'ROOT', Img: picture }, EXTRA: { Name: 'Соусы' } },
  ProductsMap: { SOUP: { Price: 200, ModifiersID: [], NormalImageURL: picture } },
  RootGroupID: 'ROOT',
};

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each<[string, FakeAnswers, boolean]>([
  ['arrives', { [MENU]: nomenclature, [PICTURES]: [] }, true],
  ['arrives without pictures', { [MENU]: nomenclature }, true],
  ['is empty', { [PICTURES]: [] }, false],
  ['is no menu', { [MENU]: 'oops' }, false],
  ['fails', { [MENU]: new Failing(500) }, false],
  ['arrives but its pictures fail', { [MENU]: nomenclature, [PICTURES]: new Failing(500) }, false],
])('the menu %s', async (_, answers, isThere) => {
  fakeServer(answers);
  const store = storeWith({});
  expect(await store.dispatch(refreshMenu())).toBe(isThere);
  expect(store.getState().data.categories).toHaveLength(isThere ? 1 : 0);
});

test('a slow menu holds no guest up, and is there when it comes', async () => {
  jest.useFakeTimers();
  let arrive = () => {};
  const slowMenu = new Promise((resolve) => {
    arrive = () => resolve(Response.json({ error: { code: 0 }, answer: nomenclature }));
  });
  fakeServer({ [MENU]: () => slowMenu });
  const store = storeWith({});
  store.dispatch(updateNomenclature());
  await jest.advanceTimersByTimeAsync(15_000);
  expect(store.getState().data).toMatchObject({ dataRefreshing: false, products: {} });
  arrive();
  await jest.advanceTimersByTimeAsync(0);
  expect(store.getState().data.products).toMatchObject({ SOUP: { Price: 200 } });
});

test('a menu that was asked for earlier, perhaps for another point, doesn’t replace a later one', async () => {
  const soup = (Price: number) => ({
    ...nomenclature,
    ProductsMap: { SOUP: { ...nomenclature.ProductsMap.SOUP, Price } },
  });
  const store = storeWith({});
  let arrive = () => {};
  const early = new Promise((resolve) => {
    arrive = () => resolve(Response.json({ error: { code: 0 }, answer: soup(200) }));
  });
  fakeServer({ [MENU]: () => early });
  const reading = store.dispatch(refreshMenu());
  fakeServer({ [MENU]: soup(300) });
  await store.dispatch(updateNomenclature());
  arrive();
  await reading;
  expect(store.getState().data).toMatchObject({ dataLoading: false, products: { SOUP: { Price: 300 } } });
});

test('a menu pulled down by the guest comes whole, and the last one stays when that fails', async () => {
  const store = storeWith({});
  fakeServer({ [MENU]: nomenclature });
  const refreshing = store.dispatch(updateNomenclature());
  expect(store.getState().data.dataRefreshing).toBe(true);
  await refreshing;
  expect(store.getState().data).toMatchObject({ dataRefreshing: false, products: { SOUP: { Price: 200 } } });

  const { data } = store.getState();
  // Dishes that ask for extras of a group can't be ordered without it.
  expect(data.modifiersGroups).toMatchObject({ EXTRA: { Name: 'Соусы' } });
  fakeServer({ [MENU]: new Failing(500) });
  await store.dispatch(updateNomenclature());
  expect(store.getState().data).toEqual(data);
});

test("a restaurant's first menu", () => {
  const store = storeWith({});
  const answer = (status: number, payload?: unknown) => ({
    status,
    statusText: '',
    data: { error: { code: 0, message: '' }, answer: payload },
  });
  expect(store.dispatch(onDataLoaded(answer(204, nomenclature)))).toBe(false);
  expect(store.dispatch(onDataLoaded(answer(200)))).toBe(false);
  expect(() => store.dispatch(onDataLoaded(answer(200, {})))).toThrow("can't be read");
  expect(store.getState().data.categories).toEqual([]);

  expect(store.dispatch(onDataLoaded(answer(200, nomenclature)))).toBe(true);
  const { categories, modifiersGroups } = store.getState().data;
  expect([categories[0]?.Name, Object.keys(modifiersGroups)]).toEqual(['Супы', ['CAT', 'EXTRA']]);

  store.dispatch({
    type: 'FETCH_PRESENTS_SUCCESS',
    presents: [{ ProductID: 'GONE' }, { ProductID: 'SOUP' }],
  });
  expect(store.getState().data.presents).toEqual(['GONE', 'SOUP']);
});
