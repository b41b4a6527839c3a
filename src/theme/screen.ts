import { PixelRatio } from 'react-native';
import { windowSize } from '../platform/screenSize';

type SizeClass = 'LG' | 'MD' | 'SM';

const { width, height } = windowSize();

/** The window as the application found it at its start; it follows neither a turn nor a resize. */
export const screen = { width, height };

/** A size of the layout in the pixels of the device. */
export const getPixelSize = (size: number): number => PixelRatio.getPixelSizeForLayoutSize(size);

export const getScreenWidthInPixels = (): number => getPixelSize(screen.width);

const sizeClass = (size: number, medium: number, large: number): SizeClass =>
  size > large ? 'LG' : size > medium ? 'MD' : 'SM';

/** How much room the window has, for screens that choose a layout by it. */
export const getScreenDimensonsTypes = () => ({
  widthType: sizeClass(screen.width, 350, 400),
  heightType: sizeClass(screen.height, 600, 680),
});
