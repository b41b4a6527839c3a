import { keepUnchanged } from './keepUnchanged';

const soup = { ID: 'soup', Count: 1 };
const tea = { ID: 'tea', Count: 1 };
const old = { Cart: { Content: [soup, tea], Forbidden: false }, Promo: { Code: 'A' }, Hash: '1' };

test('what is the same stays the same record, wherever it stands', () => {
  expect(keepUnchanged(old, structuredClone(old))).toBe(old);

  const changed = { Cart: { Content: [{ ...tea }, { ...soup, Count: 2 }] }, Promo: { Code: 'A' }, Hash: '2' };
  const kept = keepUnchanged(old, changed);
  expect(kept).toEqual(changed);
  expect(kept.Promo).toBe(old.Promo);
  expect(kept.Cart.Content[0]).toBe(tea);
});

test.each<[unknown, unknown]>([
  [old, { Cart: { Content: [soup] } }],
  [old, { Cart: { Content: {} }, Promo: null }],
  [[], {}],
  [null, {}],
  [{}, JSON.parse('{ "__proto__": {}, "constructor": 1 }')],
])('%j becomes %j', (before, next) => {
  expect(keepUnchanged(before, next)).toStrictEqual(next);
});
