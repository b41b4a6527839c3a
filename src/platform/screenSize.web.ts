import { Dimensions, type ScaledSize, useWindowDimensions } from 'react-native';

/**
 * A wide page draws the application in a frame: its body. To whatever is drawn there, the frame is the screen. The
 * toolkit's own height lacks what the on-screen keyboard covers.
 */
const framed = (page: ScaledSize): ScaledSize => {
  const { clientHeight: height, clientWidth: width } = document.body;
  return { ...page, height, width };
};

export const windowSize = (): ScaledSize => framed(Dimensions.get('window'));

/** The toolkit would measure the monitor. */
export const screenSize = windowSize;

export const useWindowSize = (): ScaledSize => framed(useWindowDimensions());
