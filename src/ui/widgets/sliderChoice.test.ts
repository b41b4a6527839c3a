import { chosenIndex, NO_SELECTION } from './sliderChoice';

const orderTypes = [
  { data: 0, value: 'Доставка' },
  { data: 1, value: 'Самовывоз' },
  { data: 2, value: 'В зале' },
];
const closedDelivery = orderTypes.map((item) => ({ ...item, disabled: item.data === 0 }));
const allClosed = orderTypes.map((item) => ({ ...item, disabled: true }));
const labelled = [
  { label: 'Первый', data: 0 },
  { label: 'Второй', data: 2 },
];

test.each([
  ['an empty key, the text in `value`', orderTypes, 0, false, 0],
  ['another key', orderTypes, 2, false, 2],
  ['a disabled choice gives way to the first enabled one', closedDelivery, 0, false, 1],
  ['also where nothing may be chosen by itself', closedDelivery, 0, true, 1],
  ['nothing can be chosen', allClosed, 1, false, NO_SELECTION],
  ['an unknown choice', orderTypes, 7, false, 0],
  ['an unknown choice where nothing may be chosen by itself', orderTypes, null, true, NO_SELECTION],
  ['a key beside a label', labelled, 2, true, 1],
  ['an empty key beside a label never matches', labelled, 0, true, NO_SELECTION],
])('%s', (_case, items, selected, disableAutoSelect, index) => {
  expect(chosenIndex(items, selected, disableAutoSelect)).toBe(index);
});
