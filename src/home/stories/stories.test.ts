import { readStories } from './readStories';
import { nextStory, previousStory, storyAt } from './timeline';

const story = (id?: string, image?: string) => ({ id, image: image ?? `/${id}.jpg` });
const config = (fields: object) => ({
  version: 1,
  storiesList: [story('a'), story('b'), story()],
  ...fields,
});
const played = (sent: unknown, viewed: string[] = []) =>
  readStories(sent, 'SHOP', viewed)
    ?.storiesList.map(({ id }) => id ?? '-')
    .join('');

test.each<[string, unknown, string[], string | undefined]>([
  ['all of them', config({}), [], 'ab-'],
  ['of one restaurant', { SHOP: config({}) }, [], 'ab-'],
  ['not of another one', { OTHER: config({}) }, [], undefined],
  ['without those that have been seen', config({}), ['a', 'b'], '-'],
  ['nothing when all have been seen', config({ storiesList: [story('a')] }), ['a'], undefined],
  ['nothing of a newer format', config({ version: 2 }), [], undefined],
  ['nothing without a format', config({ version: undefined }), [], undefined],
  [
    'nothing when the last one lacks its picture',
    config({ storiesList: [story('a'), { id: 'b' }] }),
    [],
    undefined,
  ],
  [
    'nothing when one that has been seen lacks it',
    config({ storiesList: [{ id: 'a' }, story('b')] }),
    ['a'],
    undefined,
  ],
  ['nothing out of nonsense', config({ storiesList: 'all' }), [], undefined],
])('stories to play: %s', (_, sent, viewed, expected) => {
  expect(played(sent, viewed)).toBe(expected);
});

test.each([
  ['as the restaurant wants', 0, 0],
  ['no number', '4 s', 4000],
  ['before it begins', -1, 4000],
  ['without an end', Number.POSITIVE_INFINITY, 4000],
  ['none', null, 4000],
])('a story lasts: %s', (_, duration, expected) => {
  expect(readStories(config({ duration }), undefined, [])?.duration).toBe(expected);
});

test('taps lead to the beginning of a story, and past the last one to the end', () => {
  const count = 3;
  expect([0.5, 1.9, 2, 2.5, 3].map((progress) => previousStory(progress, count))).toEqual([0, 0, 1, 1, 1]);
  expect([0, 1.9, 2, 2.1].map((progress) => nextStory(progress, count))).toEqual([1, 2, 3, null]);
  expect([0, 2.9, 3].map((progress) => storyAt(progress, count))).toEqual([0, 2, 2]);
});
