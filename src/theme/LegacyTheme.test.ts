import { Platform } from 'react-native';
import { design } from '../../client/design';
import { buildLegacyTheme, LegacyTheme } from './LegacyTheme';

test('corners are half as round outside iOS', () => {
  expect(LegacyTheme.radius).toMatchObject({ buttonRadius: 25, imageRadius: 16, tabsRadius: 4 });
  const platform = jest.replaceProperty(Platform, 'OS', 'android');
  expect(buildLegacyTheme(design).radius).toMatchObject({
    buttonRadius: 12.5,
    cardRadius: 8,
    cartCounterRadius: 10,
    tabsRadius: 4,
  });
  platform.restore();
});

test('a screen without its picture has a colour, its own or the general background', () => {
  const hidden = { color: '', showImage: false };
  const { colors } = buildLegacyTheme({
    ...design,
    backgroundImages: {
      auth: hidden,
      constructor: { color: '#abcdef', showImage: false },
      mainScreen: { color: '#abcdef', showImage: true },
      splashScreen: hidden,
    },
  });
  expect(colors).toMatchObject({
    authScreenBackground: design.colors.background,
    constructorBackground: '#abcdef',
    mainScreenBackground: null,
  });

  const without = buildLegacyTheme({ ...design, backgroundImages: undefined });
  expect(without.colors.authScreenBackground).toBeNull();
});
