import { tabOffset } from './tabOffset';

test.each([
  [0, [], 0],
  [1, [80, 100, 120], 0],
  [2, [80, 100, 120], 90],
  [2, [80, 100], undefined],
  [1, [], undefined],
])('tab %i with the widths %j on a screen 360 points wide', (index, widths, offset) => {
  expect(tabOffset(index, new Map(widths.entries()), 360)).toBe(offset);
});
