import { PixelRatio, Platform, type TextStyle } from 'react-native';
import { fonts as clientFonts } from '../../client/fonts';
import { type BrandColors, brandColors } from '../../client/palette';
import { ClientOverride } from '../../client/settings';
import { buildColors } from './colors';
import type { Dictionary } from './dictionary/dictionary';
import { fontChoices } from './fonts';
import { icons, images } from './images';
import { language } from './language';
import { getHexOpacity } from './opacity';

/**
 * What the text of every screen looks like.
 * @param scale how much larger the guest's system settings draw every text; 1 in a browser, which scales whole pages
 */
export function buildFonts(brand: BrandColors, scale: number) {
  const { colors } = buildColors(brand);
  const { bold, regular, light, second } = fontChoices(clientFonts);
  // The toolkit multiplies text sizes by the system's scale; the design keeps its own sizes.
  const size = (nominal: number) => nominal / scale;
  const ink = (onLight: number, onDark: number) =>
    getHexOpacity(colors.onBackground, brand.lightTheme ? onLight : onDark);

  return {
    bigTitle: { ...bold, fontSize: size(23), color: ink(85, 100) },
    title: { ...regular, fontSize: size(16), fontWeight: '500', color: ink(85, 100) },
    sectionTitle: { ...regular, fontSize: size(16), fontWeight: '700', color: ink(85, 100) },
    description: { ...second, fontSize: size(14), color: ink(70, 100) },
    caption: { ...light, fontSize: size(12), color: ink(50, 70) },
    placeholder: { ...light, fontSize: size(14), color: ink(20, 40) },
    price: { ...bold, fontSize: size(14), color: ink(85, 100) },
    addedValue: { ...bold, fontSize: size(12), color: ink(85, 100) },
    error: { ...regular, fontSize: size(12), color: colors.error },
  } satisfies Record<string, TextStyle>;
}

/** The look and the words of the application. Only the language changes during a run. */
export const Theme = {
  /** Without the language's currency: what guests pay in is the restaurant's (`core/money.ts`). */
  get dictionary(): Omit<Dictionary, 'currency'> {
    return language.dictionary;
  },
  get activeLanguage() {
    return language.active;
  },
  setActiveLanguage: language.set,

  lightTheme: brandColors.lightTheme,
  ...buildColors(brandColors),
  sizes: { padding: 15, halfPadding: 8, smallPadding: 4 },
  radius: { card: 10, button: 12, ...ClientOverride.radius },
  shadow: { elevation: 4, shadowOffset: { width: 0, height: 2 }, shadowOpacity: 0.05, shadowRadius: 5 },
  images,
  icons,
  baseFontFamily: Platform.OS === 'ios' ? clientFonts.fontIOS : clientFonts.fontAndroid,
  fonts: buildFonts(brandColors, PixelRatio.getFontScale()),
};
