import { getFoldingPoints } from './folding';

test.each([
  [2, { closed: 486, listed: 204, folded: 0 }],
  [3, { closed: 538, listed: 256, folded: 0 }],
  [6, { closed: 694, listed: 412, folded: 104 }],
])('with %i options the sheet rests at %j', (options, points) => {
  expect(getFoldingPoints(options)).toEqual(points);
});
