import { Image } from 'expo-image';

/** Loads pictures before they are shown. One that can't be loaded is tried again when it is. */
export function preloadImages(urls: readonly string[]): void {
  Image.prefetch([...urls]).catch((error) => console.log('preload images', error));
}
