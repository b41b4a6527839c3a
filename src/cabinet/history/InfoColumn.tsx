import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Theme } from '../../theme/Theme';
import { DottedLine } from '../../ui/widgets/DottedLine';

interface InfoColumnProps {
  title: string;
  value: string;
  /** "Title:" with a faint line below it, for values of several lines. */
  noDash?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
}

/** A title with its value below it. */
export const InfoColumn = ({ title, value, noDash, style, titleStyle, valueStyle }: InfoColumnProps) => (
  <View style={style}>
    <Text style={[fonts.caption, titleStyle]}>{noDash ? `${title}:` : title}</Text>
    {noDash && <DottedLine color={colors.onBackground} style={styles.line} />}
    <Text style={[styles.value, valueStyle]}>{value}</Text>
  </View>
);

const { colors, fonts } = Theme;

const styles = StyleSheet.create({
  line: { marginTop: 4, opacity: 0.1 },
  value: { ...fonts.description, color: fonts.title.color, marginVertical: 4 },
});
