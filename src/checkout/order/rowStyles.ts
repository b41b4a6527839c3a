import { StyleSheet } from 'react-native';
import { Theme } from '../../theme/Theme';

const { fonts, sizes, uiColors } = Theme;

/** The rows of the card that says where and when the order goes. */
export const rowStyles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.padding,
    paddingVertical: sizes.halfPadding,
    paddingHorizontal: sizes.padding,
  },
  text: { ...fonts.description, flex: 1, color: uiColors.onCard },
});

/** Of what the guest can't use yet. */
export const DIMMED_OPACITY = 0.34;
