import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface DottedLineProps {
  color: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * A thin row of dashes, as long as its place is wide. Phones draw dashes only all around a view, so what shows is the
 * upper edge of one.
 */
export const DottedLine = ({ color, style }: DottedLineProps) => (
  <View style={[styles.line, style]}>
    <View style={[styles.frame, { borderColor: color }]} />
  </View>
);

const styles = StyleSheet.create({
  line: { height: 1, overflow: 'hidden' },
  frame: { height: 3, marginHorizontal: -1, borderWidth: 1, borderStyle: 'dashed' },
});
