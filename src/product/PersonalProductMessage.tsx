import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Theme } from '../theme/Theme';

interface PersonalProductMessageProps {
  message?: string | null;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** What the restaurant tells this guest about the product. */
export function PersonalProductMessage({ message, style, textStyle }: PersonalProductMessageProps) {
  if (!message) return null;
  return (
    <View style={style}>
      <Text style={[styles.text, textStyle]}>{message}</Text>
    </View>
  );
}

const { fonts } = Theme;

const styles = StyleSheet.create({
  text: { ...fonts.caption, fontWeight: '600', color: fonts.title.color },
});
