import { PixelRatio } from 'react-native';
import { windowSize } from '../platform/screenSize';

type SizeClass = 'LG' | 'MD' | 'SM';

const { width, height } = windowSize();

/** The window as the application found it; it follows neither a turn nor a resize. */
export const windowAtStart = { width, height };

/** A size of the layout in the pixels of the device. */
export const getPixelSize = (size: number): number => PixelRatio.getPixelSizeForLayoutSize(size);

export const getScreenWidthInPixels = (): number => getPixelSize(windowAtStart.width);

const sizeClass = (size: number, medium: number, large: number): SizeClass =>
  size > large ? 'LG' : size > medium ? 'MD' : 'SM';

/** How much room the window had at the start, for screens that choose a layout by it. */
export const getScreenSizeClasses = () => ({
  widthType: sizeClass(windowAtStart.width, 350, 400),
  heightType: sizeClass(windowAtStart.height, 600, 680),
});

/** Up to this width, in points, a screen has no room for a button with a text beside a field. */
const SMALL_SCREEN = 320;

/** Of the window as it is now. */
export const isSmallScreen = () => windowSize().width <= SMALL_SCREEN;
