import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Theme } from '../../theme/Theme';

/** Says in the middle of a list why there is nothing in it. The list's content must fill the list. */
export const EmptyList = ({ text, style }: { text: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.place, style]}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  place: { flexGrow: 1, justifyContent: 'center' },
  text: { ...Theme.fonts.caption, textAlign: 'center' },
});
