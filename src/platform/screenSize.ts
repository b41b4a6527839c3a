import { Dimensions, type ScaledSize, useWindowDimensions } from 'react-native';

/** The whole screen, in points. */
export const screenSize = (): ScaledSize => Dimensions.get('screen');

/** What the application has of it. */
export const windowSize = (): ScaledSize => Dimensions.get('window');

/** The same for views, which follow a turn of the phone or a resize of the window. */
export const useWindowSize: () => ScaledSize = useWindowDimensions;
