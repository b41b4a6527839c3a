import type { FontFamilies } from './fonts';
import { designColors } from './palette';

/** A screen's background: its packaged picture, or a colour (the design's background when empty). */
export interface ScreenBackground {
  readonly color: string;
  readonly showImage: boolean;
}

export interface DesignSettings {
  readonly lightTheme: boolean;
  readonly lightStatusBar?: boolean;
  readonly backgroundStatusBar?: 'light-content' | 'dark-content';
  readonly tintToolbarIcons?: boolean;
  readonly showConstructorBgImage: boolean;
  readonly backgroundImages?: {
    readonly auth: ScreenBackground;
    readonly constructor: ScreenBackground;
    readonly mainScreen: ScreenBackground;
    readonly splashScreen: ScreenBackground;
    /** Screens without a picture of their own take the main screen's. */
    readonly allScreensImageBackground?: boolean;
  };
  readonly colors: DesignColors;
  readonly fontColors: { readonly title: string; readonly description: string };
  readonly fonts: FontFamilies;
  /** Which of the optional icons this client uses. */
  readonly icons: {
    readonly actionButton: boolean;
    readonly backButton: boolean;
    readonly cart: boolean;
    readonly closeMenu: boolean;
    readonly drawer: boolean;
    readonly hamburger: boolean;
  };
  readonly radius: {
    readonly buttonRadius: number;
    readonly cardRadius: number;
    readonly cartItemCountButtonRadius: number;
    readonly imageRadius: number;
  };
  readonly sizes: {
    readonly productImageRatio: { readonly height: number; readonly width: number };
    readonly productImageResizeMode: 'cover' | 'contain' | 'stretch' | 'center';
    readonly screenPadding: number;
    readonly currencyIconTopPaddingiOS?: number;
    readonly currencyIconTopPaddingAndroid?: number;
  };
  readonly templates: {
    /** Layout of the menu's list of groups, 1 to 3, unless the server's configuration names one. */
    readonly groupList: number;
    readonly groupTitleCenter?: boolean;
    /** Height of a group's tile by its width, on phones and on tablets. */
    readonly groupItemRatio?: number;
    readonly padGroupItemRatio?: number;
  };
}

/** The palette, and colours that a client may name besides. */
export type DesignColors = typeof designColors & {
  readonly roundButtonBackground?: string;
  readonly buttonShadowOpacity?: number;
  readonly statusBarColor?: string;
  readonly cartItemBackground?: string;
  readonly updateProgress?: string;
};

const picture: ScreenBackground = { color: '', showImage: true };

export const design: DesignSettings = {
  lightTheme: true,
  lightStatusBar: true,
  showConstructorBgImage: false,
  backgroundImages: { auth: picture, constructor: picture, mainScreen: picture, splashScreen: picture },
  colors: designColors,
  fontColors: { title: 'rgba(0,0,0,0.87)', description: '#838989' },
  fonts: {},
  icons: {
    actionButton: false,
    backButton: true,
    cart: true,
    closeMenu: false,
    drawer: true,
    hamburger: true,
  },
  radius: { buttonRadius: 25, cardRadius: 16, cartItemCountButtonRadius: 20, imageRadius: 16 },
  sizes: {
    productImageRatio: { height: 10, width: 16 },
    productImageResizeMode: 'cover',
    screenPadding: 15,
  },
  templates: { groupList: 1, groupTitleCenter: true, groupItemRatio: 1, padGroupItemRatio: 0.6 },
};
