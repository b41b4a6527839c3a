import { countChanges, getOldPrice, getPrice } from './counts';

test.each([
  [0, 0, 0],
  [2, 0, 100],
  [3, 50, 150],
])('%d pieces of which two are free', (count, price, oldPrice) => {
  const extra = { FreeCount: 2, Product: { Price: 50 } };
  expect([getPrice(extra, count), getOldPrice(extra, count)]).toEqual([price, oldPrice]);
});

test('an extra that is never free says what it costs before there is one', () => {
  const extra = { FreeCount: 0, Product: { Price: 40 } };
  expect([0, 1, 2].map((count) => getPrice(extra, count))).toEqual([40, 40, 80]);
});

test('prices with kopecks have no more than two decimals', () => {
  expect(getPrice({ FreeCount: 0, Product: { Price: 0.1 } }, 3)).toBe(0.3);
});

test.each<[string, number[], wanted: number, [line: number, count: number][]]>([
  ['one line takes the count as it is', [2], 5, [[0, 5]]],
  ['the first of several takes the change', [1, 2], 4, [[0, 2]]],
  [
    'the next one takes the rest',
    [1, 2],
    1,
    [
      [0, 0],
      [1, 1],
    ],
  ],
  [
    'none stays',
    [1, 2],
    0,
    [
      [0, 0],
      [1, 0],
    ],
  ],
  ['nothing changes', [1, 2], 3, []],
])('%s', (_, counts, wanted, expected) => {
  const lines = counts.map((Count) => ({ Count }));
  expect(countChanges(lines, wanted).map(({ line, count }) => [lines.indexOf(line), count])).toEqual(
    expected,
  );
});
