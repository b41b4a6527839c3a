import type { ReactNode } from 'react';
import { type Animated, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import type { AnimatedViewStyle } from '../animatedStyles';
import { Icon } from '../widgets/Icon';
import { Touchable } from './Touchable';

interface IconButtonProps {
  iconName?: string;
  iconType?: string;
  iconSize?: number;
  iconColor?: string;
  iconStyle?: StyleProp<TextStyle>;
  /** Of the plate behind the icon. */
  iconBackgroundColor?: string;
  backgroundColor?: string;
  /** The button's side; by default a little more than the icon's. */
  containerSize?: number;
  /** Scales the button, in place of its growing in. */
  scale?: number | Animated.Value | Animated.AnimatedInterpolation<number>;
  style?: AnimatedViewStyle;
  disabled?: boolean;
  /** Each of several quick presses counts. */
  repeats?: boolean;
  onPress: () => void;
  onLongPress?: () => void;
  /** What the press does, for screen readers. */
  accessibilityLabel?: string;
  /** Drawn in place of the icon. */
  children?: ReactNode;
}

/** A round button that shows an icon. */
export function IconButton({
  iconName = '',
  iconType,
  iconSize,
  iconColor,
  iconStyle,
  iconBackgroundColor,
  backgroundColor,
  containerSize = iconSize ? iconSize + 8 : 40,
  scale,
  style,
  disabled,
  repeats,
  onPress,
  onLongPress,
  accessibilityLabel,
  children,
}: IconButtonProps) {
  return (
    <Touchable
      onPress={onPress}
      onLongPress={onLongPress}
      disabled={disabled}
      repeats={repeats}
      // A shadow needs a surface to fall from.
      withShadow={backgroundColor !== undefined}
      withInAnimation={scale === undefined}
      borderRadius={ROUND}
      containerBorderRadius={ROUND}
      style={[styles.round, style]}
      containerStyle={[
        styles.container,
        { width: containerSize, height: containerSize, backgroundColor },
        scale !== undefined && { transform: [{ scale }] },
      ]}
      accessibilityLabel={accessibilityLabel}
    >
      {children ?? (
        <>
          {iconBackgroundColor && <View style={[styles.plate, { backgroundColor: iconBackgroundColor }]} />}
          <Icon
            name={iconName}
            type={iconType}
            size={iconSize || 32}
            color={iconColor}
            style={[iconStyle, disabled && styles.disabledIcon]}
          />
        </>
      )}
    </Touchable>
  );
}

/** Larger than half of any button. */
const ROUND = 100;

const styles = StyleSheet.create({
  round: { borderRadius: ROUND },
  container: { alignItems: 'center', justifyContent: 'center' },
  plate: { position: 'absolute', top: 5, bottom: 5, left: 5, right: 7, borderRadius: 10 },
  disabledIcon: { opacity: 0.5 },
});
