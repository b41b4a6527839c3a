import { Animated, Platform } from 'react-native';
import { useNativeDriver } from '../platform/animation';

/** The scale of what is not to be seen yet. Android doesn't draw again what has once had none at all. */
export const HIDDEN_SCALE = Platform.OS === 'android' ? 0.01 : 0;

/** Lets something swing out to its full size, `delay` ms from now. */
export const popIn = (scale: Animated.Value, delay = 0): Animated.CompositeAnimation =>
  Animated.spring(scale, { toValue: 1, friction: 4, delay, useNativeDriver });
