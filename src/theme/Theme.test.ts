import { Platform } from 'react-native';
import { brandColors } from '../../client/palette';
import { dictionary } from './dictionary/dictionary';
import { fontChoices } from './fonts';
import { mergeDeep } from './language';
import { buildFonts, Theme } from './Theme';

test('texts follow the language at every read', () => {
  const error = jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(Theme.activeLanguage).toBe('RU');
  expect(Theme.dictionary).toBe(dictionary.RU);

  expect(Theme.setActiveLanguage('UA')).toBe(false); // none had been chosen before
  expect(Theme.dictionary.phone.code).toBe('+380');
  expect(Theme.setActiveLanguage('RU')).toBe(true);
  expect(Theme.setActiveLanguage('RU')).toBe(false);
  expect(error).not.toHaveBeenCalled();

  // A code from the server that is also the name of something every object has.
  Theme.setActiveLanguage('constructor');
  expect(error).toHaveBeenCalledWith('Trying to set not existed language:', 'constructor');
  expect(Theme.activeLanguage).toBe('constructor');
  expect(Theme.dictionary).toBe(dictionary.RU);
});

test("a client's own texts replace single ones, in lists by position", () => {
  const base = { a: { b: 'b', c: 'c' }, list: ['0', '1'] };
  expect(mergeDeep(base, { a: { c: 'own' }, list: [undefined, 'own'], more: 'new' })).toEqual({
    a: { b: 'b', c: 'own' },
    list: ['0', 'own'],
    more: 'new',
  });
  expect(base).toEqual({ a: { b: 'b', c: 'c' }, list: ['0', '1'] });
  expect(mergeDeep(base, undefined)).toBe(base);
});

test('texts keep their designed size under any system scale', () => {
  const light = buildFonts(brandColors, 1.25);
  expect(light.bigTitle).toMatchObject({ fontSize: 18.4, color: '#000000D9', fontWeight: 'bold' });
  expect(light.caption).toMatchObject({ fontSize: 9.6, color: '#00000080' });
  expect(light.title.fontWeight).toBe('500');

  const dark = buildFonts({ ...brandColors, lightTheme: false }, 1);
  expect([dark.caption.color, dark.placeholder.color]).toEqual(['#ffffffB3', '#ffffff66']);
});

test.each(['ios', 'android'] as const)(
  'on %s one family serves everywhere, unless others are named',
  (os) => {
    const platform = jest.replaceProperty(Platform, 'OS', os);
    const one = { fontIOS: 'One', fontAndroid: 'One' };
    const another = { secondFont: 'Another', secondFontAndroid: 'Another' };
    const used = [one, { ...one, ...another }].map((fonts) =>
      Object.values(fontChoices(fonts)).map(({ fontFamily }) => fontFamily),
    );
    platform.restore();
    expect(used).toEqual([
      ['One', 'One', 'One', 'One'],
      ['One', 'One', 'One', 'Another'],
    ]);
  },
);
