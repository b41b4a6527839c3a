import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '../../theme/Theme';

/** A thin line between rows. */
export const Divider = ({ style }: { style?: StyleProp<ViewStyle> }) => <View style={[styles.line, style]} />;

const styles = StyleSheet.create({
  line: { width: '100%', height: 1, backgroundColor: Theme.uiColors.divider },
});
