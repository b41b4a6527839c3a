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
    readonly statusBar: {
      readonly backgroundStatusBar?: StatusBarStyle;
      readonly authStatusBar?: StatusBarStyle;
      readonly default?: StatusBarStyle;
    };
    /** The start screen. */
    readonly auth?: {
      /** Behind its picture, which may be late: what is written on the one must be readable on the other too. */
      readonly background?: string;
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
/** Of the start screen's picture, as `splash` in `app.json`. */
const WINE = '#3a1217';
/** Tabs draw it at four fifths, and their names are small. */
const DARK_GREY = '#4a5056';

export const brandColors: BrandColors = {
  lightTheme: true,
  colors: {
    accent: RED,
    onAccent: WHITE,
    primary: RED,
    onPrimary: WHITE,
    darkPrimary: DARK_RED,
    onBottomBar: DARK_GREY,
    statusBar: { backgroundStatusBar: 'dark', authStatusBar: 'light', default: 'light' },
    auth: {
      background: WINE,
      loader: WHITE,
      skipButton: 'rgba(255,255,255,0.2)',
      onSkipButton: WHITE,
    },
  },
};

/** The older theme's colours, which no screen shows any more. */
export const designColors = { background: '#f1f2f3', loginStatusBarLight: true };
