import { type ImageSourcePropType, Platform, type TextStyle } from 'react-native';
import type { DesignSettings } from '../../client/design';
import { ClientSettings, type ClientSettingsRecord } from '../../client/settings';
import { fontChoices } from './fonts';
import { images } from './images';
import { legacyColors, legacyUiColors } from './legacyColors';
import { legacyIcons } from './legacyIcons';
import { ldColor } from './shades';

function legacyFonts(design: DesignSettings) {
  const { bold, regular, light, secondBold } = fontChoices(design.fonts);
  const { title, description } = design.fontColors;
  const own = design.colors;
  return {
    h1Text: { ...bold, fontSize: 23, color: title },
    sectionTitle: { ...bold, fontSize: 21, color: title },
    menuTitle: { ...regular, fontSize: 18, color: title },
    headerTitle: {
      ...bold,
      fontSize: 13,
      color: own.toolbarTitle,
      letterSpacing: 2,
      alignItems: 'center',
      justifyContent: 'center',
    },
    button: { ...light, fontSize: 16, color: 'white' },
    title: { ...regular, fontSize: 18, lineHeight: 23, color: title },
    price: { ...bold, fontSize: 21, color: own.price },
    description: { ...regular, fontSize: 15, lineHeight: 20, color: description },
    inputPlaceholder: { ...regular, fontSize: 15, color: own.placeholder },
    subtitle: { ...regular, fontSize: 15, color: title },
    disabledButton: { ...regular, fontSize: 16, color: own.disabledButtonText },
    drawerItem: { ...regular, fontSize: 17 },
    modalButtons: { ...secondBold, fontSize: 17, lineHeight: 17, color: own.modalBodyText },
    lightFont: { ...light, fontSize: 16, lineHeight: 16 },
    caption: { ...regular, fontSize: 13, lineHeight: 15, color: description },
  } satisfies Record<string, TextStyle>;
}

/** Corners are drawn half as round outside iOS. */
function legacyRadius({ radius }: DesignSettings) {
  const round = (value: number) => (Platform.OS === 'ios' ? value : value / 2);
  return {
    buttonRadius: round(radius.buttonRadius),
    cardRadius: round(radius.cardRadius),
    otherRadius: round(radius.cardRadius),
    imageRadius: round(radius.imageRadius),
    cartItemRadius: round(radius.imageRadius),
    cartCounterRadius: round(radius.cartItemCountButtonRadius),
    tabsRadius: 4,
  };
}

/** The start screen's picture: the phone build's own where the client has put one there, else the packaged one. */
function authBackground({ settings, design }: ClientSettingsRecord): ImageSourcePropType | null {
  if (settings.nativeBackgroundImages) {
    return { uri: Platform.OS === 'ios' ? 'SplashBackground' : 'asset:/auth_background.png' };
  }
  return design.backgroundImages?.auth.showImage === false ? null : images.authBackground;
}

export function buildLegacyTheme(client: ClientSettingsRecord) {
  const { design } = client;
  const { colors: own, fontColors, sizes, templates } = design;
  const statusBarContent = design.lightStatusBar ? 'light-content' : 'dark-content';

  return {
    lightTheme: design.lightTheme,
    statusBarContent,
    isLightStatusBar: design.lightStatusBar ?? false,
    backgroundStatusBarContent: design.backgroundStatusBar || statusBarContent,
    isBackgroundStatuBarLight: design.backgroundStatusBar,
    isLoginStatusBarLight: own.loginStatusBarLight,
    showConstructorBgImage: design.showConstructorBgImage,
    statusBar: {},

    fonts: legacyFonts(design),
    textStyles: { groupTitleCenter: templates.groupTitleCenter ?? false },
    textColors: {
      menuTitle: fontColors.title,
      title: fontColors.title,
      menuDescription: fontColors.description,
      description: fontColors.description,
      inputText: own.inputText,
      drawerActive: own.drawerTextActive,
      drawerInactive: own.drawerTextInactive,
    },
    colors: legacyColors(design),
    uiColor: legacyUiColors(design),

    images: {
      logo: require('../../client/images/logo/logo.png') as number,
      authBackgroundImage: authBackground(client),
      /** The board on which a dish of the guest's own making is shown. */
      constructorImage: require('../../client/images/other/doska.png') as number,
      halvesPlaceholder: images.halvesPlaceholder,
    },
    icons: legacyIcons(design.icons),

    radius: legacyRadius(design),
    sizes: {
      maxLogoWidth: 500,
      buttonText: 16,
      screenPadding: sizes.screenPadding,
      cardPadding: sizes.screenPadding / 2,
      productImageResizeMode: sizes.productImageResizeMode,
      productImageRatio: sizes.productImageRatio,
      currencyIconTopPaddingiOS: sizes.currencyIconTopPaddingiOS,
      currencyIconTopPaddingAndroid: sizes.currencyIconTopPaddingAndroid,
      groupItemRatio: templates.groupItemRatio || 1,
      padGroupItemRatio: templates.padGroupItemRatio || 1,
    },
    animations: { enabled: true, listItemInAnimation: { duration: 200, frictions: 3, delay: 110 } },
    /** Styles merge it and get no shadow; the older screens' shadow is `colors.shadow`. */
    shadow: {},
    hitSlop: { top: 12, bottom: 12, left: 12, right: 12 },
    ldColor,
  };
}

/** The look of the older screens, from the client's design. */
export const LegacyTheme = buildLegacyTheme(ClientSettings);
