import { findLinks } from './links';

test.each([
  ['Сайт https://b.ru. Ещё', 'Сайт [https://b.ru]. Ещё'],
  ['(HTTPS://a.ru/x?y=1,2)где', '([HTTPS://a.ru/x?y=1,2])где'],
  ['https://a.ruна карте', '[https://a.ru]на карте'],
  ['https://a.ru/menu и https://a.ru, https://a.ru', '[https://a.ru/menu] и [https://a.ru], https://a.ru'],
  ['Здесь ##https://a.ru## и ## всё', 'Здесь [https://a.ru] и  всё'],
  ['www.a.ru, javascript://a.ru', 'www.a.ru, javascript://a.ru'],
  ['', ''],
])('the addresses in "%s"', (text, expected) => {
  const shown = findLinks(text).map((part) => (part.isLink ? `[${part.text}]` : part.text));
  expect(shown.join('')).toBe(expected);
});
