import { useEffect, useRef, useState } from 'react';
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

/** 1 while something is on and 0 while it is off. At first it stands there already; after that it moves. */
export function useLevel(
  isOn: boolean,
  getAnimation: typeof getSpringAnimation | typeof getTimingAnimation = getTimingAnimation,
  useNativeDriver = false,
): Animated.Value {
  const [level] = useState(() => new Animated.Value(isOn ? 1 : 0));
  const wasOn = useRef(isOn);
  useEffect(() => {
    if (wasOn.current === isOn) return;
    wasOn.current = isOn;
    getAnimation(level, isOn ? 1 : 0, useNativeDriver).start();
  }, [level, isOn, getAnimation, useNativeDriver]);
  return level;
}
