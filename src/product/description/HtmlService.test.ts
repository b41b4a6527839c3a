import { HtmlService } from './HtmlService';

/** Strong words in asterisks, links with their address, entries of a list behind a dash. */
const shown = (html?: string) =>
  new HtmlService(html).getData().map(({ isListItem, runs }) => {
    const words = runs.map(({ content, href, strong }) => {
      const text = strong ? `*${content}*` : content;
      return href ? `[${text}](${href})` : text;
    });
    return (isListItem ? '- ' : '') + words.join('');
  });

test.each<[html: string | undefined, paragraphs: string[]]>([
  [undefined, []],
  ['<p>&nbsp;</p><p><br></p>', []],
  ['<p>&laquo;Two&raquo;&nbsp;.&nbsp;One&ndash;&quot;A&quot; &amp; B</p>', ['"Two". One - "A" & B']],
  [
    '<p><span><b>Только сегодня:</b></span> скидка\n <strong>20<i>%</i></strong></p>',
    ['*Только сегодня:* скидка *20**%*'],
  ],
  [
    '<h2>Условия</h2>\n<div>Зал<br>Бар<br></div>вне тегов <em>тоже</em><div><p>Все</p></div>',
    ['*Условия*', 'Зал\nБар', 'вне тегов тоже', 'Все'],
  ],
  [
    '<p>См. <a href="https://a.example">тут <b>всё</b></a></p><a href="https://b.example">там</a>',
    ['См. [тут ](https://a.example)[*всё*](https://a.example)', '[там](https://b.example)'],
  ],
  [
    '<ul>\n<li>Суп</li>\n<li><p>Сок <b>2</b></p><p>Любой</p></li><li></li></ul><ol><li>Один</li></ol>',
    ['- Суп', '- Сок *2*', 'Любой', 'Один'],
  ],
])('%s', (html, paragraphs) => {
  expect(shown(html)).toEqual(paragraphs);
});

test('a description of a stranger may nest without end', () => {
  expect(shown(`<p>Сыр${'<b>'.repeat(20_000)}</p><p>Лук</p>`)[0]).toBe('Сыр');
});
