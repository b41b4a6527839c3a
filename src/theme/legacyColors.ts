import type { DesignSettings, ScreenBackground } from '../../client/design';

/** The older screens' colours, from the client's design. An empty text counts as not set. */
export function legacyColors(design: DesignSettings) {
  const { colors: own, backgroundImages } = design;
  const background = (screen: ScreenBackground | undefined) =>
    screen && !screen.showImage ? screen.color || own.background : null;

  return {
    primary: own.primary,
    primaryText: own.primaryText,
    secondary: own.secondary,
    secondaryText: own.secondaryText,
    accent: own.accent,
    accentText: own.accentText,
    placeholder: own.placeholder,
    buttonShadow: own.buttonShadow,
    buttonShadowOpacity: own.buttonShadowOpacity,
    buttonBorder: own.buttonBorder,
    buttonText: own.buttonText,
    disabledButton: own.disabledButton,
    disabledButtonText: own.disabledButtonText,
    authInputText: own.authInputText,
    authInputBackground: own.authInputBackground,
    authInputBorder: own.authInputBorder,
    divider: own.divider,
    price: own.price,
    badgeText: own.badgeText,
    error: own.error,
    imagePlaceholder: own.imagePlaceholder,
    imageBorder: own.imageBorder,

    roundButtonIcon: own.roundButtonIcon || own.buttonText,
    roundButtonBackground: own.roundButtonBackground || own.button,
    roundButtonBorder: own.roundButtonBorder || own.cardBackground,
    buttonColor: own.button,
    inActiveButtonText: own.selectButtonText,
    backgroundColor: own.background,
    toolbarColor: own.toolbarBackground,
    statusBar: own.statusBarColor || own.toolbarBackground,
    toolbarBorderColor: own.toolbarBorder,
    toolbarIconsColor: own.toolbarIcon,
    toolbarTitleColor: own.toolbarTitle,
    tintToolbarIcons: design.tintToolbarIcons,
    sideMenuIcons: own.drawerIcon,
    badgeColor: own.badge,
    sliderDot: design.lightTheme ? 'rgba(0,0,0,0.87)' : '#fff',
    dayNight: '#8fb51b',
    shadow: { elevation: 4, shadowOffset: { width: 0, height: 3 }, shadowOpacity: 0.15, shadowRadius: 7 },

    // No colour where the screen shows its picture.
    authScreenBackground: background(backgroundImages?.auth),
    splashScreenBackground: background(backgroundImages?.splashScreen),
    mainScreenBackground: background(backgroundImages?.mainScreen),
    constructorBackground: background(backgroundImages?.constructor),
  };
}

/** The colours of the older screens' parts: modal sheets, cards, fields, the sign-in form. */
export function legacyUiColors(design: DesignSettings) {
  const { colors: own } = design;
  const { modifierItem, modifiersCategory } = own.constructor;

  return {
    modalDivider: own.modalDivider,
    modalHeader: own.modalHeader,
    modalHeaderText: own.modalHeaderText,
    modalHeaderDivider: own.modalHeaderBorder || own.modalHeader,
    modalBody: own.modalBody,
    modalBodyText: own.modalBodyText,
    modalButton: own.modalBodyText,

    cardBackground: own.cardBackground,
    cardTitle: own.cardTitle,
    cardDescription: own.cardDescription,
    cardImageDivider: own.cardImageDivider,
    priceBackground: 'rgba(0, 0, 0, 0.25)',
    discountPriceBackground: own.accent,

    cartItemBackground: own.cartItemBackground,
    cartItemButton: own.cartItemCounter,
    cartItemButtonIcon: own.cartItemCounterIcon,
    cartOrderBackground: own.cartOrder,
    cartOrderBorder: own.cartOrderBorder || own.cartOrder,
    cartOrderShadowOpacity: own.cartOrderShadowOpacity || 0.1,

    selectBackground: own.button,
    selectActiveText: own.buttonText,
    selectText: design.fontColors.title,
    loader: own.loader,
    updateProgress: own.updateProgress,
    inputUnderline: own.inputUnderline,
    inputUnderlineSuccess: own.inputUnderlineSuccess,
    inputUnderlineError: own.inputUnderlineError,
    inputActiveUnderline: own.inputUnderlineActive,

    authToolbarTitle: own.authToolbarTitle,
    authToolbarIcon: own.authToolbarIcon,
    codeInputBackground: own.authInputBackground,
    codeInputBorder: own.authInputText,
    codeInputText: own.authInputText,
    loginStatusBarLight: own.loginStatusBarLight === true ? 'light-content' : 'dark-content',
    isLoginStatusBarLight: own.loginStatusBarLight,
    loginTitle: own.loginTitle,
    loginDescription: own.loginDescription,
    loginLoader: own.loginLoader,
    loginInputUnderline: own.loginInputUnderline,
    loginInputText: own.loginInputText,
    loginInputPlaceholder: own.loginInputPlaceholder,
    loginSuccessInputUnderline: own.loginSuccessInputUnderline,
    loginErrorInputUnderline: own.loginErrorInputUnderline,
    loginButtonBackground: own.loginButtonBackground,
    loginButtonBorder: own.loginButtonBorder,
    loginButtonText: own.loginButtonText,
    loginDisabledButtonBackground: own.loginDisabledButtonBackground,
    loginDisabledButtonBorder: own.loginDisabledButtonBorder,
    loginDisabledButtonText: own.loginDisabledButtonText,
    loginBackButtonBackground: own.loginBackButtonBackground,
    loginBackButtonText: own.loginBackButtonText,

    reviewActiveBackground: design.lightTheme ? '#e0e0e0' : '#3f3f3f',
    constructor: {
      category: {
        header: modifiersCategory.header || own.modalHeader,
        body: modifiersCategory.body || own.modalBody,
        title: modifiersCategory.title || own.modalHeaderText,
        required: modifiersCategory.required || own.error,
      },
      modifier: {
        title: modifierItem.title || own.modalBodyText,
        priceBackground: modifierItem.priceBackground || own.modalHeader,
        priceBorder: modifierItem.priceBorder || own.button,
        priceText: modifierItem.priceText || own.modalHeaderText,
      },
    },
  } as const;
}
