import type { StyleProp, TextStyle } from 'react-native';

interface GiftsSheetDescriptionProps {
  descriptionStyle?: StyleProp<TextStyle>;
}

/** Which sums bring which gifts. */
export const GiftsSheetDescription = (_props: GiftsSheetDescriptionProps) => null;
