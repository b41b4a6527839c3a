import { readMarkup } from './markup';

/** Marks each run by how it is drawn: `*bold*`, `/italic/`, `[link]`. */
const drawn = (description: string) =>
  readMarkup(description)
    .map(({ text, bold, italic, link }) => {
      const sign = `${bold ? '*' : ''}${italic ? '/' : ''}${link ? '#' : ''}`;
      return sign + text + sign;
    })
    .join('|');

test.each([
  ['text', 'text'],
  ['a<b>b</b>c<i>d</i>e', 'a|*b*|c|/d/|e'],
  ['<b>a<i>b</i></b>', '*a*|*/b*/'],
  ['<link>https://a.ru</link> и ещё', '#https://a.ru#| и ещё'],
  ['<i>всё</i>, <link>https://a.ru</link>', '/всё/|, <link>https://a.ru</link>'],
  ['<i>всё</i><b>тут</b><link>https://a.ru</link>', '/всё/|*тут*|#https://a.ru#'],
  ['<b>a<b>b</b>c</b>', '*a<b>b*|c</b>'],
  ['<b></b>c', 'c'],
  ['<B>a</B> <b class="x">b', '<B>a</B> <b class="x">b'],
  ['<b>a</b> <i>b', '<b>a</b> <i>b'],
  ['<i>a</i> <link>b', '/a/| <link>b'],
  ['</b>a<b>', '</b>a<b>'],
  ['', ''],
])('%s', (description, expected) => {
  expect(drawn(description)).toBe(expected);
});
