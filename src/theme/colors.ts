import type { BrandColors, StatusBarStyle } from '../../client/palette';
import { getHexOpacity } from './opacity';

function lightPalette({ colors }: BrandColors) {
  return {
    base: {
      background: colors.background || '#f4f4f4',
      onBackground: '#000000',
      error: '#b00020',
      onError: '#ffffff',
      success: '#99cc00',
      onSuccess: '#ffffff',
    },
    ui: {
      header: colors.header || colors.primary || '#ffffff',
      onHeader: '#000000',
      bottomBar: '#ffffff',
      onBottomBar: '#a0a0a0',
      onBottomBarSelected: colors.primary || '#000000',
      card: '#ffffff',
      themeCard: '#ffffff',
      onCard: '#000000',
      imagePlaceholder: '#f1f2f3',
      switchBackground: '#e9e9e9',
      ripple: getHexOpacity('#000000', 5),
      simpleButton: '#f8f8f8',
      disabledSimpleButtonText: getHexOpacity('#000000', 35),
      sliderBackground: '#e8e8e8',
      sliderSelect: '#ffffff',
    },
    statusBar: { color: colors.darkPrimary, style: 'dark' as StatusBarStyle },
  };
}

function darkPalette({ colors }: BrandColors): ReturnType<typeof lightPalette> {
  const background = colors.background || '#131313';
  return {
    base: {
      background,
      onBackground: '#ffffff',
      error: '#cf6679',
      onError: '#000000',
      success: '#99cc00',
      onSuccess: '#ffffff',
    },
    ui: {
      header: '#181818',
      onHeader: '#ffffff',
      bottomBar: '#181818',
      onBottomBar: '#e1e1e1',
      onBottomBarSelected: colors.accent || '#ff0000',
      card: '#222222',
      themeCard: background,
      onCard: '#ffffff',
      imagePlaceholder: '#2e2e2e',
      switchBackground: '#313131',
      ripple: getHexOpacity('#ffffff', 10),
      simpleButton: '#424242',
      disabledSimpleButtonText: getHexOpacity('#ffffff', 35),
      sliderBackground: '#161616',
      sliderSelect: '#313131',
    },
    statusBar: { color: '#000000', style: 'light' },
  };
}

/** The colours of the whole application, from the client's own and the palette that it chose. */
export function buildColors(brand: BrandColors) {
  const own = brand.colors;
  const { base, ui, statusBar } = brand.lightTheme ? lightPalette(brand) : darkPalette(brand);
  const { accent, onAccent, primary, onPrimary } = own;

  const colors = {
    ...base,
    accent,
    onAccent,
    primary,
    onPrimary,
    onBackground10: getHexOpacity(base.onBackground, 10),
    onBackgroundDisabled: getHexOpacity(base.onBackground, 35),
  };

  const onHeader = own.onHeader || own.onPrimary || ui.onHeader;
  const uiColors = {
    ...ui,
    onHeader,
    bottomBar: own.bottomBar || ui.bottomBar,
    onBottomBar: own.onBottomBar || ui.onBottomBar,
    onBottomBarSelected: own.onBottomBarSelected || ui.onBottomBarSelected,
    card: own.card || ui.card,
    onCard: own.onCard || ui.onCard,
    switchBackground: own.switchBackground || ui.switchBackground,
    imagePlaceholder: own.imagePlaceholder || ui.imagePlaceholder,
    ripple: own.ripple || ui.ripple,
    /** The header's icon buttons. */
    favoritesButton: own.favoritesButton || onHeader,
    statusBar: {
      backgroundColor: statusBar.color,
      /** Screens with a header of their own. */
      backgroundStatusBar: own.statusBar.backgroundStatusBar || statusBar.style,
      /** The start screen. */
      authStatusBar: own.statusBar.authStatusBar || statusBar.style,
      default: own.statusBar.default || statusBar.style,
    },
    /** Behind the start screen's picture; without it that screen has the ground of the others. */
    authBackground: own.auth?.background || undefined,
    authLoader: own.auth?.loader || '',
    authSkipButton: own.auth?.skipButton || 'rgba(0,0,0,0.05)',
    authOnSkipButton: own.auth?.onSkipButton || (brand.lightTheme ? 'black' : 'white'),
    /** The start screen's main button; without them it looks like any other. */
    authButton: own.auth?.authButton || undefined,
    onAuthButton: own.auth?.authButton ? own.auth.onAuthButton : undefined,

    // The address card over a map, whose own colours are light in both palettes.
    mapsCardBackground: 'rgba(255,255,255,0.4)',
    mapsCardTitle: 'rgba(0,0,0,0.87)',
    mapsCardDescription: 'rgba(0,0,0,0.54)',

    divider: getHexOpacity(colors.onBackground, 5),
    button: accent,
    onButton: onAccent,
    disabledButton: getHexOpacity(accent, 35),
    onDisabledButton: getHexOpacity(onAccent, 50),
  };

  return { colors, uiColors };
}
