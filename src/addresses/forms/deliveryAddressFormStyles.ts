import { StyleSheet } from 'react-native';
import { Theme } from '../../theme/Theme';

const { fonts, sizes } = Theme;

/** What the three forms of an address have in common. */
export const deliveryAddressFormStyles = StyleSheet.create({
  title: { ...fonts.bigTitle, fontSize: 20 },
  row: { flexDirection: 'row', gap: sizes.padding },
  field: { flex: 1 },
});
