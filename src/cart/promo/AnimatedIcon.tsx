import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import type { AnimatedViewStyle } from '../../ui/animatedStyles';
import { getSpringAnimation } from '../../ui/animations';
import { HIDDEN_SCALE } from '../../ui/popIn';
import { Icon, type IconProps } from '../../ui/widgets/Icon';

interface AnimatedIconProps extends Omit<IconProps, 'style'> {
  style?: AnimatedViewStyle;
}

/** An icon that springs out when it is first shown. */
export function AnimatedIcon({ style, ...icon }: AnimatedIconProps) {
  const [scale] = useState(() => new Animated.Value(HIDDEN_SCALE));
  useEffect(() => {
    getSpringAnimation(scale, 1, true).start();
  }, [scale]);
  return (
    <Animated.View style={[style, { transform: [{ scale }] }]}>
      <Icon {...icon} />
    </Animated.View>
  );
}
