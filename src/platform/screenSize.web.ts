import { Dimensions, type ScaledSize, useWindowDimensions } from 'react-native';

/** A wide page draws the application in a frame: its body. To whatever is drawn there, the frame is the screen. */
const framed = (page: ScaledSize): ScaledSize => ({ ...page, width: document.body.clientWidth });

export const windowSize = (): ScaledSize => framed(Dimensions.get('window'));

/** The toolkit would measure the monitor. */
export const screenSize = windowSize;

export const useWindowSize = (): ScaledSize => framed(useWindowDimensions());
