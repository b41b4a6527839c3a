import { Image } from 'expo-image';
import { systemName } from '../platform/device';

/** Loads pictures before they are shown. One that can't be loaded is tried again when it is. */
export function preloadImages(urls: readonly string[]): void {
  load(urls).catch((error) => console.log('preload images', error));
}

/** `prefetch` ends the application on Android when a picture that has failed comes after all, with the network back. */
const load = (urls: readonly string[]): Promise<unknown> =>
  systemName === 'android'
    ? Promise.all(urls.map((uri) => Image.loadAsync(uri, { maxWidth: 1, maxHeight: 1 })))
    : Image.prefetch([...urls]);
