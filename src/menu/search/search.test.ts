import { storeWith } from '../../app/storeWith';
import { Failing, fakeServer } from '../../core/server/fakeServer';
import type { MenuCategory, StoredGroup } from '../types';
import { makeHighlightDescription, splitAtMatches } from './rows';
import { onMenuSearchTextChanged } from './thunks';

const FIND = '/api/json/menu/find';
const found = { ID: 'P', Name: 'Пицца', SmallImage: { Path: '/upload/p.png' }, GroupID: 'SUB' };
const categories = [
  { ID: 'CAT', Name: 'Пицца', ChildGroups: [{ ID: 'SUB', Name: 'Классика' } as StoredGroup] },
] as unknown as MenuCategory[];

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('what is found becomes rows with prices and the way to the dish', async () => {
  const requests = fakeServer({
    [FIND]: [
      { ...found, PriceInPoints: 250, Description: '<p>Соус &laquo;Песто&raquo;</p>' },
      { ...found, PriceInPoints: 0, PriceModified: 1500, MinimalOptionPrice: 1200, SmallImage: null },
    ],
  });
  const store = storeWith({ data: { categories } });
  await store.dispatch(onMenuSearchTextChanged('пиц'));
  expect(requests[0]?.search).toContain('text=%D0%BF%D0%B8%D1%86');
  expect(store.getState().menuSearch).toMatchObject({
    loading: false,
    items: [
      {
        price: '250 Б',
        description: 'Соус "Песто"',
        minOptionPrice: undefined,
        category: 'Пицца | Классика',
        image: expect.stringMatching(/^http.*\/upload\/p.png$/),
      },
      { price: '1 500 ₽', minOptionPrice: 'от 1 200 ₽', image: '' },
    ],
  });
});

test.each([
  [
    'the server refuses',
    () => new Response('{"error":{"code":3,"message":"no"}}'),
    { code: 3, message: 'no' },
  ],
  ['the request fails', new Failing(500), expect.any(String)],
  ['the server is silent', () => new Promise(() => {}), expect.any(String)],
  ['there is no answer', undefined, undefined],
])('%s', async (_, answer, error) => {
  fakeServer({ [FIND]: answer });
  const store = storeWith({ menuSearch: { items: [{ id: 'OLD', name: '', image: '', description: '' }] } });
  jest.useFakeTimers();
  store.dispatch(onMenuSearchTextChanged('суп'));
  await jest.advanceTimersByTimeAsync(15_000);
  expect(store.getState().menuSearch).toEqual({ loading: false, items: [], error });
});

test("only the answer to the guest's latest text counts", async () => {
  const answers: ((name: string) => void)[] = [];
  fakeServer({
    [FIND]: () =>
      new Promise((resolve) => {
        answers.push((Name) =>
          resolve(new Response(JSON.stringify({ error: { code: 0 }, answer: [{ ...found, Name }] }))),
        );
      }),
  });
  const store = storeWith({});
  const search = (text: string) => store.dispatch(onMenuSearchTextChanged(text));
  const rows = () => store.getState().menuSearch.items.map(({ name }) => name);

  const [first, second] = [search('пиц'), search('пицца')];
  answers[1]?.('late');
  await second;
  answers[0]?.('early');
  await first;
  expect(rows()).toEqual(['late']);

  const third = search('суп');
  await search('су');
  answers[2]?.('unwanted');
  await third;
  expect(store.getState().menuSearch).toMatchObject({ loading: false, items: [] });
});

const long = `${'a'.repeat(59)}рис${'b'.repeat(58)}`;

test.each([
  ['рис', long, `...${long.slice(50, 100)}...`],
  ['нет', long, `${long.slice(0, 50)}...`],
  ['AAA', long, `${long.slice(0, 50)}...`],
  ['нет', 'x'.repeat(49), 'x'.repeat(49)],
])('the part of a description that holds "%s"', (text, description, expected) => {
  expect(makeHighlightDescription(text, description)).toBe(expected);
});

test.each([
  ['Суп (острый)', '(ОСТ', ['Суп ', '(ост', 'рый)']],
  ['100% сок', '100%', ['', '100%', ' сок']],
  ['Суп', '', ['Суп']],
])('%s cut at %s', (text, searched, parts) => {
  expect(splitAtMatches(text, searched)).toEqual(parts);
});
