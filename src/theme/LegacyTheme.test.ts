import { Platform } from 'react-native';
import { ClientSettings } from '../../client/settings';
import { buildLegacyTheme, LegacyTheme } from './LegacyTheme';

const { design } = ClientSettings;

test('corners are half as round outside iOS', () => {
  expect(LegacyTheme.radius).toMatchObject({ buttonRadius: 25, imageRadius: 16, tabsRadius: 4 });
  const platform = jest.replaceProperty(Platform, 'OS', 'android');
  expect(buildLegacyTheme(ClientSettings).radius).toMatchObject({
    buttonRadius: 12.5,
    cardRadius: 8,
    cartCounterRadius: 10,
    tabsRadius: 4,
  });
  platform.restore();
});

test('a screen without its picture has a colour, its own or the general background', () => {
  const hidden = { color: '', showImage: false };
  const { colors, images } = buildLegacyTheme({
    ...ClientSettings,
    design: {
      ...design,
      backgroundImages: {
        auth: hidden,
        constructor: { color: '#abcdef', showImage: false },
        mainScreen: { color: '#abcdef', showImage: true },
        splashScreen: hidden,
      },
    },
  });
  expect(colors).toMatchObject({
    authScreenBackground: design.colors.background,
    constructorBackground: '#abcdef',
    mainScreenBackground: null,
  });
  expect(images.authBackgroundImage).toBeNull();

  const without = buildLegacyTheme({ ...ClientSettings, design: { ...design, backgroundImages: undefined } });
  expect(without.colors.authScreenBackground).toBeNull();
  expect(without.images.authBackgroundImage).not.toBeNull();
});
