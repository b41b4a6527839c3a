export type StatusBarStyle = 'dark' | 'light';

/** The client's colours. Optional ones replace the palette's; an empty text counts as not set. */
export interface BrandColors {
  /** Chooses the light or the dark palette. */
  readonly lightTheme: boolean;
  readonly colors: {
    /** Buttons and selections, and the text on them. */
    readonly accent: string;
    readonly onAccent: string;
    /** The header of the light palette, and the text on it. */
    readonly primary: string;
    readonly onPrimary: string;
    /** Behind the status bar. */
    readonly darkPrimary: string;
    readonly onDarkPrimary: string;
    readonly statusBar: {
      readonly backgroundStatusBar?: StatusBarStyle;
      readonly authStatusBar?: StatusBarStyle;
      readonly default?: StatusBarStyle;
    };
    /** The start screen. */
    readonly auth?: {
      readonly skipButton?: string;
      readonly onSkipButton?: string;
      readonly loader?: string;
      readonly authButton?: string;
      readonly onAuthButton?: string;
    };
    readonly background?: string;
    readonly card?: string;
    readonly header?: string;
    readonly onHeader?: string;
    readonly bottomBar?: string;
    readonly onBottomBar?: string;
    readonly onBottomBarSelected?: string;
    readonly onCard?: string;
    readonly switchBackground?: string;
    readonly imagePlaceholder?: string;
    readonly favoritesButton?: string;
    readonly ripple?: string;
  };
}

const RED = '#d81f2c';
const DARK_RED = '#af1c27';
const WHITE = '#ffffff';
const LIGHT_GREY = '#f1f2f3';
const INK = 'rgba(0,0,0,0.87)';
const GREY_TEXT = '#6b7176';
/** Tabs draw it at four fifths, and their names are small. */
const DARK_GREY = '#4a5056';
const LINE = '#e3e5e8';
const GREEN = '#2e7d32';
const ERROR = '#b00020';

export const brandColors: BrandColors = {
  lightTheme: true,
  colors: {
    accent: RED,
    onAccent: WHITE,
    primary: RED,
    onPrimary: WHITE,
    darkPrimary: DARK_RED,
    onDarkPrimary: WHITE,
    onBottomBar: DARK_GREY,
    statusBar: { backgroundStatusBar: 'dark', authStatusBar: 'light', default: 'light' },
    auth: { loader: WHITE, skipButton: 'rgba(255,255,255,0.2)', onSkipButton: WHITE },
  },
};

/** The older screens' colours. An empty text counts as not set. */
export const designColors = {
  primary: RED,
  primaryText: WHITE,
  secondary: LIGHT_GREY,
  secondaryText: INK,
  accent: RED,
  accentText: WHITE,
  background: LIGHT_GREY,
  placeholder: '#8a9096',
  price: INK,
  divider: LINE,
  error: ERROR,
  loader: RED,

  button: RED,
  buttonBorder: RED,
  buttonShadow: DARK_RED,
  buttonText: WHITE,
  disabledButton: '#e9b4b8',
  disabledButtonText: WHITE,
  selectButtonText: GREY_TEXT,
  roundButtonBorder: WHITE,
  roundButtonIcon: WHITE,

  toolbarBackground: RED,
  toolbarBorder: RED,
  toolbarIcon: WHITE,
  toolbarTitle: WHITE,
  badge: WHITE,
  badgeText: RED,
  drawerIcon: RED,
  drawerTextActive: RED,
  drawerTextInactive: INK,

  cardBackground: WHITE,
  cardTitle: INK,
  cardDescription: GREY_TEXT,
  cardImageDivider: LINE,
  imageBorder: LINE,
  imagePlaceholder: LIGHT_GREY,
  cartItemCounter: LIGHT_GREY,
  cartItemCounterIcon: RED,
  cartOrder: WHITE,
  cartOrderBorder: LINE,
  cartOrderShadowOpacity: 0.14,

  inputText: INK,
  inputUnderline: '#c9cdd1',
  inputUnderlineActive: RED,
  inputUnderlineError: ERROR,
  inputUnderlineSuccess: GREEN,

  modalHeader: WHITE,
  modalHeaderBorder: LINE,
  modalHeaderText: INK,
  modalBody: WHITE,
  modalBodyText: INK,
  modalDivider: LINE,
  constructor: {
    modifierItem: { title: '', priceBackground: '', priceBorder: '', priceText: '' },
    modifiersCategory: { header: '', body: '', title: '', required: '' },
  },

  authInputBackground: WHITE,
  authInputBorder: LINE,
  authInputText: INK,
  authToolbarIcon: INK,
  authToolbarTitle: INK,
  loginStatusBarLight: true,
  loginTitle: INK,
  loginDescription: GREY_TEXT,
  loginInputText: INK,
  loginInputPlaceholder: '#8a9096',
  loginInputUnderline: '#c9cdd1',
  loginSuccessInputUnderline: GREEN,
  loginErrorInputUnderline: ERROR,
  loginButtonBackground: RED,
  loginButtonBorder: RED,
  loginButtonText: WHITE,
  loginDisabledButtonBackground: '#e9b4b8',
  loginDisabledButtonBorder: '#e9b4b8',
  loginDisabledButtonText: WHITE,
  loginBackButtonBackground: LIGHT_GREY,
  loginBackButtonText: INK,
  loginLoader: RED,
};
