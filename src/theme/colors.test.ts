import type { BrandColors } from '../../client/palette';
import { buildColors } from './colors';
import { getHexOpacity } from './opacity';
import { avgColor, ldColor } from './shades';

const brandWith = (colors: Partial<BrandColors['colors']>, lightTheme = true): BrandColors => ({
  lightTheme,
  colors: {
    accent: '#d81f2c',
    onAccent: '#ffffff',
    primary: '#d81f2c',
    onPrimary: '#ffffff',
    darkPrimary: '#af1c27',
    statusBar: {},
    ...colors,
  },
});

test('a red client is red on light grey', () => {
  const statusBar = { backgroundStatusBar: 'dark', authStatusBar: 'light', default: 'light' } as const;
  const { colors, uiColors } = buildColors(brandWith({ statusBar }));
  expect(colors).toMatchObject({
    background: '#f4f4f4',
    onBackground10: '#0000001A',
    onBackgroundDisabled: '#00000059',
  });
  expect(uiColors).toMatchObject({
    header: '#d81f2c',
    onHeader: '#ffffff',
    favoritesButton: '#ffffff',
    onBottomBarSelected: '#d81f2c',
    statusBar: {
      backgroundColor: '#af1c27',
      backgroundStatusBar: 'dark',
      authStatusBar: 'light',
      default: 'light',
    },
    divider: '#0000000D',
    disabledButton: '#d81f2c59',
    onDisabledButton: '#ffffff80',
  });
});

test('what a client leaves out or empty comes from the palette', () => {
  const light = buildColors(brandWith({ header: '', statusBar: { default: 'light' } })).uiColors;
  expect(light).toMatchObject({
    header: '#d81f2c',
    authBackground: undefined,
    authLoader: '',
    authSkipButton: 'rgba(0,0,0,0.05)',
    authOnSkipButton: 'black',
    authButton: undefined,
    statusBar: { default: 'light', authStatusBar: 'dark', backgroundStatusBar: 'dark' },
  });

  const dark = buildColors(brandWith({ accent: '#00aa00', background: '#101010', header: '#123456' }, false));
  expect(dark.colors.background).toBe('#101010');
  expect(dark.uiColors).toMatchObject({
    header: '#181818',
    themeCard: '#101010',
    onBottomBarSelected: '#00aa00',
    authOnSkipButton: 'white',
  });
});

test('opacities and shades', () => {
  expect([undefined, 0, 5, 30, 70, 100].map((percent) => getHexOpacity('#000000', percent).slice(7))).toEqual(
    ['1A', '00', '0D', '4D', 'B3', 'FF'],
  );
  expect([avgColor('000000', 'FFFFFF'), avgColor('010101', '000000')]).toEqual(['808080', '010101']);
  expect([
    ldColor('#d81f2c', 20),
    ldColor('#d81f2c', -20),
    ldColor('#d81f2c', 100),
    ldColor('000000', 5),
  ]).toEqual(['#ec3340', '#c40b18', '#ff8390', '050505']);
});
