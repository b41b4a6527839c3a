import { Dimensions, type ScaledSize } from 'react-native';

/** The whole screen, in points. */
export const screenSize = (): ScaledSize => Dimensions.get('screen');
