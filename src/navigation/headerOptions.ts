import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** What all headers have in common. Phones draw their own arrow. */
export const headerOptions: NativeStackNavigationOptions = {
  // From iOS 26 on there would be a plate of glass under each of our buttons.
  headerLeftBackgroundVisible: false,
  headerRightBackgroundVisible: false,
};
