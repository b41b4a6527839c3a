import { BackHandler } from 'react-native';

/** Answers true when it has dealt with the press, which then goes no further. */
export type BackPressHandler = () => boolean;

/**
 * Hears Android's back button; in a browser Back and Escape; on iOS nothing. The handler that came last is
 * asked first, the navigator after all others. Returns what ends that.
 */
export function onBackPress(handler: BackPressHandler): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/** How the navigator goes one screen back. Only a browser must be told; on phones the navigator listens itself. */
export function setNavigatorBack(_goBack: BackPressHandler): void {}
