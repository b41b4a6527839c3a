import { dictionary } from './dictionary';

/** Key path → its texts in order. A list counts as one path, whatever it nests. */
function textsByPath(value: unknown, path = ''): Map<string, string[]> {
  if (typeof value === 'string') return new Map([[path, [value]]]);
  if (Array.isArray(value)) return new Map([[path, value.flat(Number.POSITIVE_INFINITY)]]);
  return new Map(
    Object.entries(value as object).flatMap(([key, child]) => [
      ...textsByPath(child, path ? `${path}.${key}` : key),
    ]),
  );
}

const russian = textsByPath(dictionary.RU);
const ukrainian = textsByPath(dictionary.UA);

/** Both wordings of every text that the languages have in common. */
const pairs = [...russian].flatMap(([path, texts]) =>
  texts.map((ru, at) => ({ path, ru, ua: ukrainian.get(path)?.[at] ?? '' })),
);

const tokens = (text: string) => (text.match(/<[A-Z_]+>/g) ?? []).sort();
const words = (text: string) => text.split(' ').filter((word) => /[а-яёіїєґ]/i.test(word));

test('both languages hold the same texts', () => {
  const shape = (texts: Map<string, string[]>) => [...texts].map(([path, list]) => `${path} ${list.length}`);
  expect(russian.size).toBeGreaterThanOrEqual(741);
  expect(shape(ukrainian).sort()).toEqual(shape(russian).sort());
  expect(pairs.filter(({ ru, ua }) => !ru || !ua)).toEqual([]);
});

test('a translation keeps the tokens, each once', () => {
  expect(pairs.filter(({ ru, ua }) => String(tokens(ru)) !== String(tokens(ua)))).toEqual([]);
  expect(pairs.filter(({ ru }) => new Set(tokens(ru)).size < tokens(ru).length)).toEqual([]);
});

test('no Russian sentence stands in the Ukrainian dictionary', () => {
  expect(pairs.filter(({ ru, ua }) => ru === ua && words(ru).length > 2)).toEqual([]);
  expect(pairs.filter(({ ua }) => /[ыэъё]/i.test(ua))).toEqual([]);
});

test('keys with a Cyrillic letter keep it', () => {
  expect([...russian.keys()].filter((path) => /[а-яё]/i.test(path)).sort()).toEqual([
    'auth.enterFlash\u0441allTitle',
    'order.without\u0421utlery',
  ]);
});

test.each([
  ['RU', 10],
  ['UA', 9],
] as const)('%s: the phone mask takes as many digits as a number has', (language, digits) => {
  const { placeholder, maskV2 } = dictionary[language].phone;
  expect([placeholder, maskV2].map((mask) => mask.split('x').length - 1)).toEqual([digits, digits]);
});
