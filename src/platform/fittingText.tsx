import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';

export interface FittingTextProps {
  children: string;
  /** Breaks between words. */
  multiline?: boolean;
  style?: StyleProp<TextStyle>;
}

/** A short text for a narrow place. Where large letters leave a word no room, it is drawn smaller and not cut. */
export function FittingText({ children, multiline, style }: FittingTextProps): ReactNode {
  return (
    <Text adjustsFontSizeToFit numberOfLines={multiline ? children.split(' ').length : 1} style={style}>
      {children}
    </Text>
  );
}
