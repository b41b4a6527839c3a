import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Theme } from '../theme/Theme';
import { Icon } from '../ui/widgets/Icon';

interface InfoMessageProps {
  message?: string | null;
  style?: StyleProp<ViewStyle>;
}

export function InfoMessage({ message, style }: InfoMessageProps) {
  if (!message) return null;
  return (
    <View style={[styles.row, style]}>
      <Icon name="ios-information-circle-outline" size={18} color={fonts.caption.color} />
      <Text style={styles.text}>{message}</Text>
    </View>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.smallPadding },
  text: { ...fonts.caption, flexShrink: 1 },
});
