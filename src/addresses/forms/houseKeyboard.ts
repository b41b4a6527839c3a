import { Platform } from 'react-native';

/** House numbers hold letters too, but mostly digits. */
export const keyboardType = Platform.select({
  android: 'visible-password',
  ios: 'numbers-and-punctuation',
} as const);
