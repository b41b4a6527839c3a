import { StyleSheet } from 'react-native';
import { Theme } from '../../theme/Theme';

const { fonts, sizes } = Theme;

/** What the lists of addresses and of points have in common. */
export const listStyles = StyleSheet.create({
  card: { marginHorizontal: sizes.padding },
  empty: {
    ...fonts.description,
    textAlign: 'center',
    marginHorizontal: sizes.padding,
    marginVertical: 2 * sizes.padding,
  },
});
