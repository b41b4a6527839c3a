import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { usePress } from '../../platform/Pressable';
import { pressByKey } from '../../platform/pressByKey';
import { Theme } from '../../theme/Theme';

interface TextLinkProps {
  onPress: () => void;
  style?: StyleProp<TextStyle>;
  children: ReactNode;
}

/** A link within a text, or a text that is one. Fingers, mouse, keyboard and screen readers reach it. */
export function TextLink({ onPress, style, children }: TextLinkProps) {
  return (
    <Text
      role="link"
      onPress={usePress(onPress)}
      style={[styles.link, style]}
      {...pressByKey('Enter', () => onPress())}
    >
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  // A finger finds it more easily. Within a text this moves no line.
  link: { paddingVertical: 8, color: Theme.uiColors.button },
});
