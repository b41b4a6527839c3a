import Constants from 'expo-constants';
import { Platform } from 'react-native';

/** What the status bar covers of a screen, in points. Android lays screens out below it. */
export const statusBarHeight = () => (Platform.OS === 'ios' ? Constants.statusBarHeight : 0);

/** How far buttons stand from the top of a screen, and from the top of a modal one. */
export const getTopButtonsPadding = () => ({
  buttonPaddingTop: 15 + statusBarHeight(),
  buttonPaddingTopModal: Platform.OS === 'ios' && Platform.isPad ? 40 : 15,
});
