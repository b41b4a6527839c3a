import Constants from 'expo-constants';
import { Platform } from 'react-native';

/** How far buttons stand from the top of a screen, and from the top of a modal one. */
export const getTopButtonsPadding = () => ({
  buttonPaddingTop: 15 + Constants.statusBarHeight,
  buttonPaddingTopModal: Platform.OS === 'ios' && Platform.isPad ? 40 : 15,
});
