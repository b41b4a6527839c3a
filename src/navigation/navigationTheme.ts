import { DarkTheme, DefaultTheme } from '@react-navigation/native';
import { Theme } from '../theme/Theme';

/** The navigators' own colours: headers, what lies behind the screens, the back button. */
export function getNavigationTheme(): typeof DefaultTheme {
  const { colors, lightTheme, uiColors } = Theme;
  const own = { card: uiColors.header, background: colors.background };
  return lightTheme
    ? {
        ...DefaultTheme,
        colors: { ...DefaultTheme.colors, ...own, text: uiColors.onHeader, primary: uiColors.onHeader },
      }
    : { ...DarkTheme, colors: { ...DarkTheme.colors, ...own } };
}
