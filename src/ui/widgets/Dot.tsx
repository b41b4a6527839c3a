import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Theme } from '../../theme/Theme';
import { getSpringAnimation } from '../animations';

/** In ms: the dots of a row show one after another. */
const STEP = 50;

/** The share of a page's width beyond which its dot is dark. */
const REACH = 0.8;

interface DotProps {
  /** The place of the dot's page. */
  index: number;
  /** How far the list scrolls from page to page. */
  interval: number;
  scrollPosition: Animated.Value;
  /** Before the dot shows, in ms. */
  delay?: number;
  /** Makes no difference: the dot follows the list. */
  isActive?: boolean;
}

/** Under a list of pages: lit while its page is in the middle. */
export function Dot({ index, interval, scrollPosition, delay = 0 }: DotProps) {
  const [scale] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const entrance = setTimeout(() => {
      getSpringAnimation(scale, 0.8, true, { delay: index * STEP }).start();
    }, delay);
    return () => clearTimeout(entrance);
  }, [scale, index, delay]);

  const center = index * interval;
  const opacity = scrollPosition.interpolate({
    inputRange: [center - REACH * interval, center, center + REACH * interval],
    outputRange: [0, 1, 0],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View style={[styles.dot, { transform: [{ scale }] }]}>
      <Animated.View style={[styles.light, { opacity }]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  dot: {
    width: 8,
    height: 8,
    marginHorizontal: 2,
    borderRadius: 4,
    backgroundColor: Theme.colors.onBackground10,
  },
  light: { flex: 1, borderRadius: 4, backgroundColor: Theme.uiColors.button },
});
