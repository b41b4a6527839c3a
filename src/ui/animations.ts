import { Animated } from 'react-native';
import { useNativeDriver as hasNativeDriver } from '../platform/animation';

export const DEFAULT_BOUNCINESS = 16;
const DEFAULT_SPEED = 15;
/** In ms. */
export const DEFAULT_TIME = 250;

interface SpringOptions {
  readonly bounciness?: number;
  readonly speed?: number;
  readonly delay?: number;
}

interface TimingOptions {
  readonly duration?: number;
  readonly delay?: number;
}

/** The application's lively movement. The caller starts it. */
export function getSpringAnimation(
  value: Animated.Value,
  toValue: number,
  useNativeDriver = false,
  { bounciness, speed, delay }: SpringOptions = {},
): Animated.CompositeAnimation {
  return Animated.spring(value, {
    toValue,
    bounciness: bounciness || DEFAULT_BOUNCINESS,
    speed: speed || DEFAULT_SPEED,
    delay: delay || 0,
    useNativeDriver: useNativeDriver && hasNativeDriver,
  });
}

/** The application's even movement. The caller starts it. */
export function getTimingAnimation(
  value: Animated.Value,
  toValue: number,
  useNativeDriver = false,
  { duration, delay }: TimingOptions = {},
): Animated.CompositeAnimation {
  return Animated.timing(value, {
    toValue,
    duration: duration || DEFAULT_TIME,
    delay: delay || 0,
    useNativeDriver: useNativeDriver && hasNativeDriver,
  });
}
