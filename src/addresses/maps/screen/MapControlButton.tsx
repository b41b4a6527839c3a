import { type ComponentProps, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { getSpringAnimation } from '../../../ui/animations';
import { IconButton } from '../../../ui/buttons/IconButton';
import { HIDDEN_SCALE } from '../../../ui/popIn';

const MAP_BUTTON_SIZE = 46;

interface MapControlButtonProps
  extends Pick<
    ComponentProps<typeof IconButton>,
    'accessibilityLabel' | 'backgroundColor' | 'iconColor' | 'iconName' | 'iconType' | 'onPress'
  > {
  /** Its place in the column, from 1. The first button comes first. */
  index: number;
}

/** A round button over a map. */
export function MapControlButton({ index, ...button }: MapControlButtonProps) {
  const [scale] = useState(() => new Animated.Value(HIDDEN_SCALE));
  useEffect(() => {
    const delay = index === 1 ? 250 : 350;
    const entrance = getSpringAnimation(scale, 1, true, { bounciness: 20, delay });
    entrance.start();
    return () => entrance.stop();
  }, [scale, index]);
  return <IconButton {...button} scale={scale} iconSize={24} containerSize={MAP_BUTTON_SIZE} />;
}
