import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { Theme } from '../theme/Theme';

interface LeftOutProps {
  names: readonly string[];
  style: StyleProp<TextStyle>;
}

/** They are struck through, which no screen reader says. Some restaurants call them "без лука" already. */
function inWords(names: readonly string[]): string {
  const { without } = Theme.dictionary.product;
  const isSaid = new RegExp(`^${without} `, 'i');
  return `${without}: ${names.map((name) => name.replace(isSaid, '')).join(', ')}`;
}

/** The ingredients that the guest does without. */
export const LeftOut = ({ names, style }: LeftOutProps) => (
  <Text role="img" accessibilityLabel={inWords(names)} style={style}>
    {names.map((name, index) => (
      <Text key={name}>
        {index > 0 && ', '}
        <Text style={styles.name}>{name}</Text>
      </Text>
    ))}
  </Text>
);

const styles = StyleSheet.create({ name: { textDecorationLine: 'line-through' } });
