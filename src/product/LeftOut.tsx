import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { Theme } from '../theme/Theme';

interface LeftOutProps {
  names: readonly string[];
  style: StyleProp<TextStyle>;
}

/** The ingredients that the guest does without. They are struck through, which no screen reader says. */
export const LeftOut = ({ names, style }: LeftOutProps) => (
  <Text
    role="img"
    accessibilityLabel={`${Theme.dictionary.product.without}: ${names.join(', ')}`}
    style={style}
  >
    {names.map((name, index) => (
      <Text key={name}>
        {index > 0 && ', '}
        <Text style={styles.name}>{name}</Text>
      </Text>
    ))}
  </Text>
);

const styles = StyleSheet.create({ name: { textDecorationLine: 'line-through' } });
