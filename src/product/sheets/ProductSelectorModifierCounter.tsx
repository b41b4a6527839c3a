/*
 * Draws a minus, the number of units and a plus over the left end of an extra's row. It holds no
 * count of its own: the row passes count and maxCount down, and presses go back up through the
 * three callbacks. One level between hidden and shown drives both the fade and the slide, while
 * selected switches touch and screen readers at once, without waiting for the movement.
 */
import { Animated, StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { getSpringAnimation, useLevel } from '../../ui/animations';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/widgets/Icon';

interface ProductSelectorModifierCounterProps {
  /** Of the extra, for screen readers: there are many of these counters. */
  name: string;
  count?: number;
  /**
   * At or above this number the plus is disabled and dimmed; left out, it is 1, so the first unit
   * is already the last.
   */
  maxCount?: number;
  /** Otherwise the counter stays out of sight. */
  selected: boolean;
  onAddPress: () => void;
  /**
   * Called only while count is above one; at one the same button calls deleteModifier.
   */
  onRemovePress: () => void;
  /** Minus was pressed at one. */
  deleteModifier: () => void;
}

/** Comes in from the left when its extra is chosen. */
export function ProductSelectorModifierCounter({
  name,
  count = 1,
  maxCount = 1,
  selected,
  onAddPress,
  onRemovePress,
  deleteModifier,
}: ProductSelectorModifierCounterProps) {
  const entrance = useLevel(selected, getSpringAnimation, true);
  // At level 0 the counter sits 150 points left of its place, at 0.5 it is 75 points away and half
  // opaque, at 1 it rests there.
  const translateX = entrance.interpolate({ inputRange: [0, 1], outputRange: [-150, 0] });

  const { basic } = Theme.dictionary;
  const isFull = count >= maxCount;
  return (
    <Animated.View
      aria-hidden={!selected}
      pointerEvents={selected ? 'box-none' : 'none'}
      style={[styles.counter, { opacity: entrance, transform: [{ translateX }] }]}
    >
      <PressSurface
        repeats
        hitSlop={REACH}
        disabled={!selected}
        accessibilityLabel={`${basic.delete}: ${name}`}
        onPress={count > 1 ? onRemovePress : deleteModifier}
      >
        <Icon type="material" name="indeterminate-check-box" color={fonts.description.color} />
      </PressSurface>
      <Text style={styles.count}>{count}</Text>
      <PressSurface
        repeats
        hitSlop={REACH}
        disabled={!selected || isFull}
        accessibilityLabel={`${basic.add}: ${name}`}
        onPress={onAddPress}
      >
        <View style={isFull && styles.dimmed}>
          <Icon type="material" name="add-box" color={isFull ? fonts.caption.color : colors.success} />
        </View>
      </PressSurface>
    </Animated.View>
  );
}

/** In points, around the buttons. */
const REACH = 10;

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  counter: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    // Where the tick was.
    left: sizes.padding,
    flexDirection: 'row',
    alignItems: 'center',
  },
  count: { ...fonts.title, fontSize: 18, minWidth: 26, textAlign: 'center', pointerEvents: 'none' },
  dimmed: { opacity: 0.15 },
});
