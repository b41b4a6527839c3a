import type { Animated, StyleProp, TextStyle, ViewStyle } from 'react-native';

/** Styles whose values may move. */
export type AnimatedViewStyle = Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
export type AnimatedTextStyle = Animated.WithAnimatedValue<StyleProp<TextStyle>>;
