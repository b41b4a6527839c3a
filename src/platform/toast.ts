// biome-ignore lint/correctness/useReactNativePlatformComponents: on iPhones it does nothing, which is what is said below
import { ToastAndroid } from 'react-native';

/** A short note at the bottom of the screen. iPhones have no such thing and show nothing. */
export function showToast(text: string): void {
  ToastAndroid.show(text, ToastAndroid.SHORT);
}
