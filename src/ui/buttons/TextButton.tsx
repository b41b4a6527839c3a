import { Animated, Platform, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { Theme } from '../../theme/Theme';
import type { AnimatedViewStyle } from '../animatedStyles';
import { Touchable } from './Touchable';

interface TextButtonProps {
  label?: string;
  onPress: () => void;
  /** Leaves the plain text. */
  disabled?: boolean;
  style?: AnimatedViewStyle;
  textStyle?: StyleProp<TextStyle>;
  /** Style of the box around the text, also when the button is disabled. */
  animatedStyle?: AnimatedViewStyle;
  hitSlop?: number;
}

/** A text that is pressed like a link. */
export function TextButton({
  label,
  onPress,
  disabled,
  style,
  textStyle,
  animatedStyle,
  hitSlop,
}: TextButtonProps) {
  if (disabled) {
    return (
      <Animated.View style={animatedStyle}>
        <Text style={[textButtonStyles.underlined, textStyle]}>{label}</Text>
      </Animated.View>
    );
  }
  return (
    <Touchable onPress={onPress} hitSlop={hitSlop} style={style} containerStyle={animatedStyle}>
      <Text style={[textButtonStyles.link, textStyle]}>{label}</Text>
    </Touchable>
  );
}

export const textButtonStyles = StyleSheet.create({
  underlined: { ...Theme.fonts.caption, textDecorationLine: 'underline' },
  link: {
    ...Theme.fonts.caption,
    fontWeight: '500',
    fontSize: 14,
    color: Theme.uiColors.button,
    textDecorationLine: Platform.OS === 'ios' ? 'none' : 'underline',
  },
});
