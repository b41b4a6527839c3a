import { HtmlService } from './HtmlService';

const text = (content: string) => ({ type: 'text', content });

test.each<[html: string | undefined, entries: unknown[]]>([
  [undefined, []],
  ['<p>&nbsp;</p>', []],
  [
    'text outside<br><p>&laquo;Two&raquo;&nbsp;.&nbsp;One&ndash;&quot;A&quot;</p>',
    [[text('"Two". One - "A"')]],
  ],
  [
    '<p>See <a href="https://a.example">here</a><strong>now <i>x</i></strong><i>soon</i></p>',
    [
      [
        text('See '),
        { type: 'link', content: 'here', href: 'https://a.example', strong: false },
        { type: 'text', content: 'now ', strong: true },
        { type: 'tag', content: undefined, strong: true },
        { type: 'text', content: 'soon', strong: false },
      ],
    ],
  ],
  [
    '<a href="https://a.example"><b>Bold</b></a>',
    [{ type: 'link', content: 'Bold', href: 'https://a.example', strong: true }],
  ],
  [
    '<ul>\n<li>one</li><li>two <b>2</b></li><li></li></ul>',
    [
      [
        { type: 'li', content: 'one' },
        {
          type: 'li',
          content: [text('two '), { type: 'tag', name: 'b', attrs: {}, children: [text('2')] }],
        },
        { type: 'li', content: undefined },
      ],
    ],
  ],
])('%s', (html, entries) => {
  expect(new HtmlService(html).getData()).toEqual(entries);
});

test('a description of a stranger may nest without end', () => {
  const html = `<p>Сыр${'<b>'.repeat(20_000)}</p><p>Лук</p>`;
  expect(new HtmlService(html).getData()[0]).toContainEqual(text('Сыр'));
});
