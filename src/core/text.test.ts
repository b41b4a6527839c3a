import { punycode } from './domain';
import { cleanString, cleanTags, cleanTagsString } from './text';
import { getCurrentVersion, getCurrentVersionString } from './version';

test('server texts are shown without markup and stray blanks', () => {
  expect(cleanString(' акция . <b>сегодня</b>')).toBe('Акция. сегодня');
  expect(cleanString('<p>тонкое&nbsp;тесто</p><p>Сыр &laquo;Буко&raquo;<br>Fish &amp; chips &new;</p>')).toBe(
    'Тонкое тесто Сыр "Буко" Fish & chips &new;',
  );
  expect(cleanTags('<i>2</i> < 3')).toBe('2 < 3');
  expect(cleanTags('a<>b <c <d> e < f')).toBe('a<>b  e < f');
  expect(cleanTagsString('<br><b></b>')).toBeNull();
  expect(cleanString(5)).toBeNull();
});

test('a text of many opening brackets is cleaned at once', () => {
  const text = '<'.repeat(300_000);
  const start = performance.now();
  expect(cleanTags(text)).toBe(text);
  expect(performance.now() - start).toBeLessThan(1000);
});

test.each([
  ['shop.кафе.рф', 'shop.xn--80akn5b.xn--p1ai'],
  ['Shop.КАФЕ.рф:8080', 'Shop.xn--c0akn5b.xn--p1ai:8080'],
  ['https://кафе.рф', 'https://xn--80akn5b.xn--p1ai'],
  ['bücher.de', 'bücher.de'],
])('%s is requested as %s', (domain, requested) => {
  expect(punycode(domain)).toBe(requested);
});

test('the version is a number to compare and a text to read', () => {
  expect(getCurrentVersion()).toBe(60206.01);
  expect(getCurrentVersionString()).toBe('602.06');
});
