/*
 * Checks how loosely typed settings become page elements: their order, the choice of a page by
 * restaurant id, and the reading of icons and styles.
 */
import { deliveryContactsElements } from './elements';

/**
 * `sort` is `unknown` so that a number sent as text can be tried too.
 */
const row = (value: string, sort?: unknown) => ({ type: 'text', value, sort });

test('elements stand in their order, those without a place at the end', () => {
  // `'2'` and `2` count as equal, so those two keep their given order; the `null` entry is
  // dropped.
  const list = [row('c', 3), row('last'), row('a', 1), row('b', '2'), null, row('b too', 2)];
  const elements = deliveryContactsElements(list, 'R1');
  expect(elements?.map(({ value }) => value)).toEqual(['a', 'b', 'b too', 'c', 'last']);
});

test('each restaurant may have a page of its own, and only its own', () => {
  const pages = { R1: [row('one')], R2: 'two' };
  expect(deliveryContactsElements(pages, 'R1')).toHaveLength(1);
  // `R2` has a page that is no list and `R3` has none. `constructor` exists on every plain object
  // by inheritance, so it must not be found as a page.
  for (const id of ['R2', 'R3', 'constructor', '']) {
    expect(deliveryContactsElements(pages, id)).toBeUndefined();
  }
});

test.each([
  [
    { type: 'community', name: 'clock', size: '30' },
    { type: 'community', name: 'clock', size: 30 },
  ],
  [
    { type: 'community', name: 'clock' },
    { type: 'community', name: 'clock', size: 22 },
  ],
  [{ name: 'clock', size: 30 }, undefined],
])('the icon %p is read as %p', (icon, expected) => {
  // `toString` is an inherited name as well, and has to fall back to the default style.
  const [element] = deliveryContactsElements([{ type: 'column', icon, style: 'toString' }], '') ?? [];
  expect(element).toMatchObject({ icon: expected, style: 'default' });
});
