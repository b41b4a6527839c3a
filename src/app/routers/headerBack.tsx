import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** Phones have a way back of their own, in the system's language. */
export const headerBack: NativeStackNavigationOptions = {};
