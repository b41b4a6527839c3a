import { storeWith } from '../app/storeWith';
import { Failing, type FakeAnswers, fakeServer } from '../core/server/fakeServer';
import { fetchData, onDataLoaded, refreshMenu, updateNomenclature } from './thunks';

const MENU = '/api/json/lightnomenclature';
const PICTURES = '/api/json/menu/groups';
const picture = { Path: '/upload/picture.png' };
const nomenclature = {
  GroupsMap: { CAT: { Name: 'Супы', ParentGroupID: 'ROOT', Img: picture }, EXTRA: { Name: 'Соусы' } },
  ProductsMap: { SOUP: { Price: 200, ModifiersID: [], NormalImageURL: picture } },
  RootGroupID: 'ROOT',
};

afterEach(() => {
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

test.each([
  ['pulled down by the guest', updateNomenclature, 'dataRefreshing', false],
  ['read for one who comes back', fetchData, 'dataLoading', true],
] as const)(
  'a menu %s comes whole, and the last one stays when that fails',
  async (_, read, sign, isTold) => {
    const store = storeWith({ application: { dataLoaded: true } });
    fakeServer({ [MENU]: nomenclature });
    const refreshing = store.dispatch(read());
    expect(store.getState().data[sign]).toBe(true);
    await refreshing;
    expect(store.getState().data).toMatchObject({ [sign]: false, products: { SOUP: { Price: 200 } } });

    const { data } = store.getState();
    // Dishes that ask for extras of a group can't be ordered without it.
    expect(data.modifiersGroups).toMatchObject({ EXTRA: { Name: 'Соусы' } });
    fakeServer({ [MENU]: new Failing(500) });
    await store.dispatch(read());
    expect(store.getState().data).toEqual(data);
    expect(store.getState().application.initFail).toBe(isTold);
  },
);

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
