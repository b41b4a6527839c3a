import { keepUnchanged } from './keepUnchanged';

const soup = () => ({ ID: 'soup', Count: 1, Product: { Name: 'Борщ' } });
const tea = () => ({ ID: 'tea', Count: 1, Product: { Name: 'Чай' } });

test('what is the same stays the same record, wherever it stands', () => {
  const old = { lines: [soup(), tea()], Hash: '1', Promo: { Code: 'A' } };
  expect(keepUnchanged(old, structuredClone(old))).toBe(old);

  const changed = { lines: [{ ...tea(), Count: 2 }], Hash: '2', Promo: { Code: 'A' } };
  const kept = keepUnchanged(old, changed);
  expect(kept).toEqual(changed);
  expect(kept.Promo).toBe(old.Promo);
  expect(kept.lines[0]?.Product).toBe(old.lines[1]?.Product);
});

test.each<[unknown, unknown]>([
  [{ a: 1, b: undefined }, { a: 1 }],
  [{ a: 1 }, { a: 1, b: undefined }],
  [[1, 2], [1]],
  [[], {}],
  [null, {}],
  [{}, JSON.parse('{ "__proto__": {}, "constructor": 1 }')],
])('%j becomes %j', (old, next) => {
  expect(keepUnchanged(old, next)).toStrictEqual(next);
});
