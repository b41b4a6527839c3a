import { Platform } from 'react-native';
import type { DesignSettings, ScreenBackground } from '../../client/design';
import { ClientSettings } from '../../client/settings';
import { legacyIcons } from './legacyIcons';
import { ldColor } from './shades';

/** Corners are drawn half as round outside iOS. */
function legacyRadius({ radius }: DesignSettings) {
  const round = (value: number) => (Platform.OS === 'ios' ? value : value / 2);
  return {
    buttonRadius: round(radius.buttonRadius),
    cardRadius: round(radius.cardRadius),
    imageRadius: round(radius.imageRadius),
    cartCounterRadius: round(radius.cartItemCountButtonRadius),
    tabsRadius: 4,
  };
}

/** A screen that shows its picture has no colour. An empty text counts as not set. */
function legacyBackgrounds({ backgroundImages, colors }: DesignSettings) {
  const background = (screen: ScreenBackground | undefined) =>
    screen && !screen.showImage ? screen.color || colors.background : null;
  return {
    authScreenBackground: background(backgroundImages?.auth),
    splashScreenBackground: background(backgroundImages?.splashScreen),
    mainScreenBackground: background(backgroundImages?.mainScreen),
    constructorBackground: background(backgroundImages?.constructor),
  };
}

export function buildLegacyTheme(design: DesignSettings) {
  const { colors, sizes, templates } = design;
  return {
    textStyles: { groupTitleCenter: templates.groupTitleCenter ?? false },
    colors: legacyBackgrounds(design),
    uiColor: { loginStatusBarLight: colors.loginStatusBarLight === true ? 'light-content' : 'dark-content' },
    images: {
      logo: require('../../client/images/logo/logo.png') as number,
      /** The board on which a dish of the guest's own making is shown. */
      constructorImage: require('../../client/images/other/doska.png') as number,
    },
    icons: legacyIcons,
    radius: legacyRadius(design),
    sizes: {
      screenPadding: sizes.screenPadding,
      groupItemRatio: templates.groupItemRatio || 1,
      padGroupItemRatio: templates.padGroupItemRatio || 1,
    },
    ldColor,
  };
}

/** The look of the older screens, from the client's design. */
export const LegacyTheme = buildLegacyTheme(ClientSettings.design);
