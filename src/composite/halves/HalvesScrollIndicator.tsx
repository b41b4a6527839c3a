/*
 * Draws a thin track at the column's outer edge with a thumb that follows the shared scroll value,
 * without rendering again as the column moves.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { type Side, sides } from './types';

/** In points. */
const THUMB = 40;

interface HalvesScrollIndicatorProps {
  side: Side;
  itemHeight: number;
  itemsCount: number;
  scrollPosition: Animated.Value;
}

/** Shows at the screen's edge how far the column is scrolled. */
export function HalvesScrollIndicator({
  side,
  itemHeight,
  itemsCount,
  scrollPosition,
}: HalvesScrollIndicatorProps) {
  // With 5 dishes of 240 the offsets 0 to 960 move the thumb from 0 to 200, so 480 puts it at 100.
  // The minimum of 1 keeps the input range rising with one dish or none, and the clamp holds the
  // thumb in its track when the list bounces.
  const translateY = scrollPosition.interpolate({
    inputRange: [0, Math.max(1, (itemsCount - 1) * itemHeight)],
    outputRange: [0, itemHeight - THUMB],
    extrapolate: 'clamp',
  });
  return (
    <View style={[styles.place, side === sides.LEFT ? styles.left : styles.right]}>
      <View style={[styles.track, { height: itemHeight }]}>
        <Animated.View style={[styles.thumb, { transform: [{ translateY }] }]} />
      </View>
    </View>
  );
}

const { colors, sizes, uiColors } = Theme;

/**
 * Touches pass through the indicator to the column beneath.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', pointerEvents: 'none' },
  left: { left: sizes.padding },
  right: { right: sizes.padding },
  track: { width: 4, borderRadius: 2, backgroundColor: colors.onBackground10 },
  thumb: { width: 4, height: THUMB, borderRadius: 2, backgroundColor: uiColors.button },
});
