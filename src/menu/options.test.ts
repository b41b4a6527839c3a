import { getOptionsRelated } from './options';
import type { StoredOption } from './types';

const options = (...texts: string[]) => ({
  Options: texts.map((text, index): StoredOption => {
    const [Name = '', Description = ''] = text.split('/');
    const ID = String(index);
    return { ID, Name, Description, Active: true, IsDefault: false, Product: { ID, Name, Price: 1 } };
  }),
});

test('options are a choice of name and description when every name has two or three descriptions', () => {
  const groups = getOptionsRelated(options('Small/thin', 'Small/thick', 'Large/thin', 'Large/thick'));
  expect(groups).toMatchObject([
    {
      name: 'Small',
      sort: 1,
      descriptions: [
        { name: 'thin', sort: 1 },
        { name: 'thick', sort: 3 },
      ],
    },
    {
      name: 'Large',
      sort: 3,
      descriptions: [
        { name: 'thin', sort: 3 },
        { name: 'thick', sort: 15 },
      ],
    },
  ]);
});

test.each([
  [options('Pizza/25', 'Pizza/30', 'Pizza/40', 'Pizza/50'), null],
  [options('Pizza/25', 'Pizza/30', 'Calzone/30'), null],
  [options(), false],
  [{}, false],
])('otherwise they are not: %j', (product, expected) => {
  expect(getOptionsRelated(product)).toBe(expected);
});
