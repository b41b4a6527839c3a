import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { Icon } from '../widgets/Icon';

/** Says in the middle of a list why there is nothing in it. The list's content must fill the list. */
export const EmptyList = ({ text, style }: { text: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.place, style]}>
    <Icon name="file-tray-outline" size={72} color={getHexOpacity(Theme.colors.onBackground, 15)} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: Theme.sizes.padding },
  text: { ...Theme.fonts.caption, textAlign: 'center' },
});
