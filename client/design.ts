import { designColors } from './palette';

/** A screen's background: its packaged picture, or a colour (the design's background when empty). */
export interface ScreenBackground {
  readonly color: string;
  readonly showImage: boolean;
}

export interface DesignSettings {
  readonly showConstructorBgImage: boolean;
  /** This, `colors` and `radius` change no screen: colours are `brandColors`, corners `ClientOverride.radius`. */
  readonly backgroundImages?: {
    readonly auth: ScreenBackground;
    readonly constructor: ScreenBackground;
    readonly mainScreen: ScreenBackground;
    readonly splashScreen: ScreenBackground;
  };
  readonly colors: typeof designColors;
  readonly radius: {
    readonly buttonRadius: number;
    readonly cardRadius: number;
    readonly cartItemCountButtonRadius: number;
    readonly imageRadius: number;
  };
  readonly sizes: { readonly screenPadding: number };
  readonly templates: {
    /** Layout of the menu's list of groups, 1 to 3, unless the server's configuration names one. */
    readonly groupList: number;
    readonly groupTitleCenter?: boolean;
    /** Height of a group's tile by its width, on phones and on tablets. */
    readonly groupItemRatio?: number;
    readonly padGroupItemRatio?: number;
  };
}

const picture: ScreenBackground = { color: '', showImage: true };

export const design: DesignSettings = {
  showConstructorBgImage: false,
  backgroundImages: { auth: picture, constructor: picture, mainScreen: picture, splashScreen: picture },
  colors: designColors,
  radius: { buttonRadius: 25, cardRadius: 16, cartItemCountButtonRadius: 20, imageRadius: 16 },
  sizes: { screenPadding: 15 },
  templates: { groupList: 1, groupTitleCenter: true, groupItemRatio: 1, padGroupItemRatio: 0.6 },
};
