import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';
import type { AnimatedViewStyle } from '../../ui/animatedStyles';
import { getSpringAnimation } from '../../ui/animations';

interface RisingProps {
  /** How far below its place it starts, in points. */
  from: number;
  /** In ms. */
  delay?: number;
  isLeaving?: boolean;
  /** Where it leaves for. */
  to?: number;
  /** Is clearer the nearer it is to its place. */
  fades?: boolean;
  style?: AnimatedViewStyle;
  children: ReactNode;
}

/** Comes up from below, and leaves again. */
export function Rising({ from, delay, isLeaving, to = from, fades, style, children }: RisingProps) {
  const [shift] = useState(() => new Animated.Value(from));
  const move = useEffectEvent(() => {
    const movement = getSpringAnimation(shift, isLeaving ? to : 0, true, { bounciness: 3, delay });
    movement.start();
    return () => movement.stop();
  });
  useEffect(() => move(), [isLeaving]);
  const opacity = fades
    ? shift.interpolate({ inputRange: [0, from], outputRange: [1, 0], extrapolate: 'clamp' })
    : 1;
  return (
    <Animated.View style={[style, { opacity, transform: [{ translateY: shift }] }]}>{children}</Animated.View>
  );
}
