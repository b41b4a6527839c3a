import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** What all headers have in common. Phones draw their own arrow. */
export const headerOptions: NativeStackNavigationOptions = {};
