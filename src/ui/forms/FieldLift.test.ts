import { listShift } from './FieldLift';

const at = (top: number) => ({ top, height: 50, bottom: top + 50 });
const room = { area: 700, scrollOffset: 0, keyboard: 300 };

test.each([
  ['a field above the keyboard leaves the list alone', at(100), at(160), room, 0, 0],
  ['a field behind it takes the list up, with the next field', at(400), at(460), room, 0, -110],
  ['the last field needs no more than itself', at(400), undefined, room, 0, -50],
  ['what has been scrolled up needs no shift', at(600), at(660), { ...room, scrollOffset: 400 }, 0, 0],
  ['a field in sight keeps the list where it stands', at(200), at(260), room, -110, -110],
  ['one above the screen brings it back', at(50), at(110), room, -110, 0],
])('%s', (_, field, next, where, current, expected) => {
  expect(listShift(field, next, where, current)).toBe(expected);
});
