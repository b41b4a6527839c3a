import { DarkTheme, DefaultTheme } from '@react-navigation/native';
import { Platform } from 'react-native';
import { AppConfigService } from '../core/AppConfigService';
import { Theme } from '../theme/Theme';

/** The look of what the navigators draw themselves: headers, tabs, the ground behind the screens. */
export function getNavigationTheme(): typeof DefaultTheme {
  const { colors, lightTheme, uiColors } = Theme;
  const ground = AppConfigService.getInstance().backgroundColor || colors.background;
  const own = { card: uiColors.header, background: ground };
  return lightTheme
    ? {
        dark: false,
        colors: { ...DefaultTheme.colors, ...own, text: uiColors.onHeader, primary: uiColors.onHeader },
        fonts: getFonts(),
      }
    : { dark: true, colors: { ...DarkTheme.colors, ...own }, fonts: getFonts() };
}

/** The navigators name a font for each weight. Without the client's fonts a browser shall take the one of all other texts. */
function getFonts(): typeof DefaultTheme.fonts {
  const { regular, medium, bold, heavy } = DefaultTheme.fonts;
  const ordinary = Theme.baseFontFamily ?? (Platform.OS === 'web' ? 'System' : undefined);
  const usual = ordinary && { fontFamily: ordinary };
  const strong = ordinary && { fontFamily: Theme.fonts.bigTitle.fontFamily ?? ordinary };
  return {
    regular: { ...regular, ...usual },
    medium: { ...medium, ...usual },
    bold: { ...bold, ...strong },
    heavy: { ...heavy, ...strong },
  };
}
