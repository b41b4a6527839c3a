import { PixelRatio } from 'react-native';

/** How much larger than designed the guest's system settings draw every text; 1 in a browser, which scales whole pages. */
export function fontScale(): number {
  return PixelRatio.getFontScale();
}
