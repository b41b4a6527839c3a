import { commentWithWishes } from './wishes';

test.each<[comment: string, wishes: string[], written: string[], expected: string]>([
  ['Code 12', ['No contact'], [], 'No contact\nCode 12'],
  ['No contact\nCode 12', ['No contact'], ['No contact'], 'No contact\nCode 12'],
  ['No contact\nCode 12', [], ['No contact'], 'Code 12'],
  ['', ['No contact'], [], 'No contact'],
  [' Code 12 ', [], [], ' Code 12 '],
])('%j with the wishes %j, after %j', (comment, wishes, written, expected) => {
  expect(commentWithWishes(comment, wishes, written)).toBe(expected);
});
