import { type StyleProp, Text, type TextStyle } from 'react-native';

interface TextLinesProps {
  lines: readonly string[];
  style: StyleProp<TextStyle>;
}

/** One below the other. The same line may come twice, as the hours of weekdays and of weekends do. */
export const TextLines = ({ lines, style }: TextLinesProps) =>
  lines.map((line, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: lines have no names, and their order doesn't change
    <Text key={index} style={style}>
      {line}
    </Text>
  ));
