import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { globals } from '../../core/globals';
import { Failing, fakeServer } from '../../core/server/fakeServer';
import { resetUserAuthCache } from '../actions';
import { BonusSystem } from './BonusSystem';
import { getRankProgress } from './progress';
import { getRanks } from './thunks';

beforeEach(() => {
  globals.currency = { ...globals.currency, main: { ...globals.currency.main, sign: '₽' } };
});
afterEach(() => jest.restoreAllMocks());

const Ranks = [
  { ID: 1, Title: '5%', Benchmark: 0 },
  { ID: 2, Title: '7%', Benchmark: 3000 },
  { ID: 3, Title: '10%', Benchmark: 8000 },
];
const at = (ID: number, sums: object) => ({ Status: { ID, Title: Ranks[ID - 1]?.Title }, ...sums });

type Drawn = ReturnType<ReturnType<typeof render>['toJSON']> | string;

const wordsOf = (drawn: Drawn): string =>
  typeof drawn === 'string'
    ? drawn
    : [drawn ?? []]
        .flat()
        .flatMap(({ children }) => children ?? [])
        .map(wordsOf)
        .join('');

/** The texts on the screen, each with what stands within it. */
const textsOf = (drawn: Drawn): string[] =>
  typeof drawn === 'string'
    ? [drawn]
    : [drawn ?? []]
        .flat()
        .flatMap((node) => (node.type === 'Text' ? wordsOf(node) : (node.children ?? []).flatMap(textsOf)));

/** What the guest reads, once both answers are there. */
async function read(clientRank: unknown, ranks: unknown = { Ranks }): Promise<string[]> {
  fakeServer({ '/api/json/ranks': ranks, '/api/json/client-rank': clientRank });
  const store = storeWith({ cabinet: { auth: true } });
  const { toJSON, unmount } = render(
    <Provider store={store}>
      <BonusSystem />
    </Provider>,
  );
  await act(async () => {
    await store.dispatch(getRanks());
    await new Promise(setImmediate);
  });
  const texts = textsOf(toJSON());
  unmount();
  return texts;
}

const youGet = (rank: string) => `Вы получаете ${rank} от заказа на Ваш бонусный счет. `;

test('the guest reads what he gets, and what he has to order for more', async () => {
  expect(await read(at(1, { Sum: 9999, SumWOAdditional: 1000 }))).toEqual([
    '5%',
    '7%',
    `${youGet('5%')}Вас ждет кэшбек 7% при общей сумме заказов на 3\u00a0000\u00a0₽. \nВ данный момент сумма заказов 1000\u00a0₽. Для перехода на следующий этап Вам нужно сделать заказов на сумму 2\u00a0000\u00a0₽`,
  ]);
});

test.each<[string, object, string]>([
  ['nothing yet', { Sum: 500, SumWOAdditional: 0 }, '0\u00a0₽.'],
  ['more than the next rank asks for', { Sum: 3500 }, '3\u00a0500\u00a0₽.'],
  [
    'a sum with decimals',
    { Sum: 2899.9 },
    '2\u00a0899.9\u00a0₽. Для перехода на следующий этап Вам нужно сделать заказов на сумму 100.1\u00a0₽',
  ],
])('who has ordered %s', async (_, sums, end) => {
  const [, , sentence] = await read(at(1, sums));
  expect(sentence?.split('сумма заказов ')[1]).toBe(end);
});

test('the highest rank, and answers that say nothing', async () => {
  expect(await read(at(3, { Sum: 9000 }))).toEqual([youGet('10%'), 'Вы достигли максимального ранга!']);
  expect(await read({})).toEqual([]);
  expect(await read(new Failing(500))).toEqual([]);
  expect(await read(at(1, { Sum: 1 }), {})).toEqual([]);
});

test.each([
  ['half of the way', 2, 5500, 0.5],
  ['only just there', 2, 3000, 0.01],
  ['less than his rank asks for', 2, 100, 0.01],
  ['not raised yet', 2, 8500, 1],
  ['the highest rank', 3, 9000, 1],
  ['an unknown rank', 7, 100, 1],
])('the bar: %s', (_, id, Sum, share) => {
  const ranks = Ranks.map((rank) => ({ ...rank, ID: String(rank.ID) }));
  expect(getRankProgress(ranks, { Status: { ID: String(id), Title: '' }, Sum }).share).toBe(share);
});

test("a late answer about a guest who has left isn't the next one's rank", async () => {
  fakeServer({ '/api/json/ranks': { Ranks }, '/api/json/client-rank': at(2, { Sum: 4000 }) });
  const store = storeWith({ cabinet: { auth: true } });
  store.dispatch(getRanks());
  store.dispatch(resetUserAuthCache());
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(store.getState().ranks).toEqual({ ranks: [], clientRank: null });
});
