import { extractLink, messageLines } from './messageTexts';

test.each([
  ['<b>Новинка:</b> пицца<br>до пятницы', ['Новинка: пицца', 'до пятницы']],
  ['<b> Новинка</b>', ['Новинка']],
  ['<b>Одна</b> и <b>вторая</b>', ['Одна и вторая']],
  ['Раз,<br>два<br />три', ['Раз, два', 'три']],
  ['Раз<br/>два', ['Раз', 'два']],
  ['<b></b><br>', []],
])('%j reads %j', (text, lines) => {
  expect(messageLines(text)).toEqual(lines);
});

test.each([
  ['Подробнее на site.ru<br>Ждём вас', 'https://site.ru'],
  ['Подробнее на site.ru/menu?ids=1,2, ждём вас', 'https://site.ru/menu?ids=1,2'],
  ['Меню\nhttp://кафе.рф\nи доставка', 'http://кафе.рф'],
  ['<a href="https://site.com/a">Подробнее</a>', 'https://site.com/a'],
  ['Сначала «one.com», потом two.ru.', 'https://one.com'],
  ['Меню (site.ru/menu).', 'https://site.ru/menu'],
  ['Пишите на cafe@site.ru или на https://video.com/@cafe', 'https://video.com/@cafe'],
  ['SITE.RU', undefined],
  ['Без адреса', undefined],
])('%j leads to %s', (text, link) => {
  expect(extractLink(text)).toBe(link);
});
