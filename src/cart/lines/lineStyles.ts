import { StyleSheet } from 'react-native';
import { Theme } from '../../theme/Theme';
import { windowAtStart } from '../../theme/windowSizes';

/** In points: on a wide screen the picture leaves its room to the texts. */
const WIDEST_IMAGE = 110;

/** Of a line's picture, which is a square. */
export const imageWidth = Math.min(windowAtStart.width / 4.5, WIDEST_IMAGE);

const { fonts, uiColors } = Theme;

/** Whatever lies in the cart looks like a line of it. */
export const lineStyles = StyleSheet.create({
  image: {
    width: imageWidth,
    height: imageWidth,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: uiColors.imagePlaceholder,
  },
  name: { ...fonts.title, lineHeight: 20, color: uiColors.onCard },
  description: { ...fonts.caption, lineHeight: 16 },
});
