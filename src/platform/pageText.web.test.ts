import { addressPart, attributeValue, markupText, scriptValue } from './pageText';

const nasty = `</script><img src=x onerror="a('&amp;')">\u2028\\ё$&\``;

test('whatever a text holds, it stays a text in a page', () => {
  const { body } = new DOMParser().parseFromString(
    `<p title=${attributeValue(nasty)}>${markupText(nasty)}</p><script>found = ${scriptValue({ nasty })}</script>`,
    'text/html',
  );
  const [paragraph, script] = body.children;
  expect(body.childElementCount).toBe(2);
  expect(paragraph?.getAttribute('title')).toBe(nasty);
  expect(paragraph?.textContent).toBe(nasty);
  expect(new Function(`let found; ${script?.textContent}; return found`)()).toEqual({ nasty });
  expect(new URL(`https://example.com/?a=${addressPart(nasty)}&b=1`).searchParams.get('a')).toBe(nasty);
  expect(scriptValue(undefined)).toBe('undefined');
});
