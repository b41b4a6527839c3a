import { Dimensions, type ScaledSize } from 'react-native';

/** To a browser's application the page is the screen; the toolkit would measure the monitor. */
export const screenSize = (): ScaledSize => Dimensions.get('window');
