import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Platform, type ViewStyle } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { PressArea } from '../../platform/pressArea';
import { Theme } from '../../theme/Theme';
import type { AnimatedViewStyle } from '../animatedStyles';
import { getSpringAnimation, getTimingAnimation } from '../animations';
import { ButtonStyles } from './buttonStyles';

/** A button that grows in starts at this share of its size. */
const INIT_SCALE = 0.7;
const IOS_SHADOW_RADIUS = 7;
/** Of a coloured shadow; the black one is fainter. */
const IOS_SHADOW_OPACITY = 0.4;
const ANDROID_SHADOW_ELEVATION = 4;
/** In points, on each side. */
const DEFAULT_HIT_SLOP = 16;

const BLACK = '#000';
const isAndroid = Platform.OS === 'android';
/** The shadow level of a button that is held down: lifted on Android, pushed to the ground elsewhere. */
const HELD_LEVEL = isAndroid ? 2 : 0;

export interface TouchableProps {
  onPress: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  /** Each of several quick presses counts. */
  repeats?: boolean;
  withShadow?: boolean;
  /** Grows in when it first shows. */
  withInAnimation?: boolean;
  /** Android: shows the shadow. */
  showShadow?: boolean;
  /** Everywhere but on Android. */
  shadowColor?: string;
  /** Android: the height at rest. */
  elevation?: number;
  rippleColor?: string;
  /** Android: the ripple runs under the content. */
  noForeground?: boolean;
  hitSlop?: number;
  style?: AnimatedViewStyle;
  containerStyle?: AnimatedViewStyle;
  containerBorderRadius?: number;
  /** Android: clips the ripple. */
  borderRadius?: number;
  /** By default the content takes no touches of its own. */
  pointerEvents?: ViewStyle['pointerEvents'];
  /** For screen readers, when the content has no text that says what the press does. */
  accessibilityLabel?: string;
  children?: ReactNode;
}

/** Whatever is pressed and moves or throws a shadow. */
export function Touchable({
  onPress,
  onLongPress,
  disabled,
  repeats,
  withShadow = false,
  withInAnimation = false,
  showShadow,
  shadowColor = BLACK,
  elevation = ANDROID_SHADOW_ELEVATION,
  rippleColor = Theme.uiColors.ripple,
  noForeground,
  hitSlop = DEFAULT_HIT_SLOP,
  style,
  containerStyle,
  containerBorderRadius,
  borderRadius,
  pointerEvents = 'box-only',
  accessibilityLabel,
  children,
}: TouchableProps) {
  const growsIn = useRef(withInAnimation).current;
  const restingLevel = useRef(withShadow && !growsIn ? 1 : 0);
  const [shadowLevel] = useState(() => new Animated.Value(restingLevel.current));
  const [scale] = useState(() => new Animated.Value(growsIn ? INIT_SCALE : 1));

  useEffect(() => {
    if (growsIn) getSpringAnimation(scale, 1).start();
  }, [growsIn, scale]);
  useEffect(() => {
    const level = withShadow ? 1 : 0;
    if (level !== restingLevel.current) getTimingAnimation(shadowLevel, level).start();
    restingLevel.current = level;
  }, [shadowLevel, withShadow]);

  const moveShadow = (level: number) => {
    if (withShadow) getTimingAnimation(shadowLevel, level).start();
  };
  // A button would keep its content from screen readers, and a disabled one from the mouse too.
  const hasControls = pointerEvents !== 'box-only';
  const surface = {
    role: hasControls ? undefined : 'button',
    accessible: !hasControls,
    accessibilityLabel,
    disabled,
    repeats,
    // Without the event, which a function with optional parameters would take for the first of them.
    onPress: () => onPress(),
    onLongPress: typeof onLongPress === 'function' ? () => onLongPress() : undefined,
    onPressIn: () => moveShadow(HELD_LEVEL),
    onPressOut: () => moveShadow(1),
    hitSlop,
  } as const;

  const contentCorners = containerBorderRadius !== undefined && { borderRadius: containerBorderRadius };

  if (isAndroid) {
    const lift = shadowLevel.interpolate({
      inputRange: [0, 1, 2],
      outputRange: [0, elevation, 1.6 * elevation],
    });
    return (
      <Animated.View
        hitSlop={DEFAULT_HIT_SLOP}
        style={[
          style,
          { elevation: showShadow ? lift : 0, overflow: 'hidden' },
          growsIn && { transform: [{ scale }] },
          borderRadius !== undefined && { borderRadius },
        ]}
      >
        <Pressable
          {...surface}
          android_ripple={{ color: rippleColor, borderless: true, foreground: !noForeground }}
        >
          <Animated.View
            pointerEvents={pointerEvents}
            style={[containerStyle, { overflow: 'hidden' }, contentCorners]}
          >
            {children}
          </Animated.View>
        </Pressable>
      </Animated.View>
    );
  }

  const shadow = {
    shadowRadius: shadowLevel.interpolate({ inputRange: [0, 1], outputRange: [0, IOS_SHADOW_RADIUS] }),
    shadowOpacity: shadowColor === BLACK ? 0.2 : IOS_SHADOW_OPACITY,
    shadowColor,
  };
  return (
    <Animated.View hitSlop={hitSlop} style={[style, ButtonStyles.shadow_root, withShadow && shadow]}>
      <Pressable {...surface} style={({ pressed }) => ({ opacity: pressed ? 0.65 : 1 })}>
        <PressArea reach={hitSlop} />
        <Animated.View style={[containerStyle, contentCorners]}>{children}</Animated.View>
      </Pressable>
    </Animated.View>
  );
}
