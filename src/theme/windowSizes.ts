import { PixelRatio } from 'react-native';
import { windowSize } from '../platform/screenSize';

const { width, height } = windowSize();

/** The window as the application found it; it follows neither a turn nor a resize. */
export const windowAtStart = { width, height };

/** A size of the layout in the pixels of the device. */
export const getPixelSize = (size: number): number => PixelRatio.getPixelSizeForLayoutSize(size);

/** Up to this width, in points, a screen has no room for a button with a text beside a field. */
const SMALL_SCREEN = 320;

/** Of the window as it is now. */
export const isSmallScreen = () => windowSize().width <= SMALL_SCREEN;
