/*
 * Draws the label of one column: the name of the chosen half and its price. A single animated
 * value drives it, 0 standing for out of sight above the screen and 1 for its place at
 * `topPosition`. While the halves are apart the value springs to 1, and once they are combined it
 * springs back to 0. The label ignores touches, so the column beneath it can still be moved.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { cleanString } from '../../core/text';
import type { StoredProduct } from '../../menu/types';
import { useNativeDriver } from '../../platform/animation';
import { Theme } from '../../theme/Theme';
import type { HalfPrice } from './composition';
import { HalveDiscountPriceView } from './HalveDiscountPriceView';
import { type Side, sides } from './types';

/** In ms, by side: the labels drop in one after the other. */
const delays: Record<Side, number> = { [sides.LEFT]: 300, [sides.RIGHT]: 450 };

/** In points, above the screen. */
const HIDDEN = 150;

/** In points, from the upper left corner: the button that closes the screen. */
const CLOSE_BUTTON = 55;

interface SelectedHalvesViewProps {
  side: Side;
  topPosition: number;
  isCombined: boolean;
  /** Of both columns. */
  width: number;
  slot: StoredProduct | null;
  price: HalfPrice;
}

/** Says over a column which half is chosen there and what it costs. */
export function SelectedHalvesView({
  side,
  topPosition,
  isCombined,
  width,
  slot,
  price,
}: SelectedHalvesViewProps) {
  // Made once and kept over renders, so a new spring goes on from where the label is. It begins at
  // 0, which makes the first effect drop the label in.
  const [shown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // Only the way in is staggered; once the halves are combined both labels leave together.
    const delay = isCombined ? 0 : delays[side];
    Animated.spring(shown, { toValue: isCombined ? 0 : 1, friction: 6, delay, useNativeDriver }).start();
  }, [isCombined, shown, side]);
  // With `topPosition` at 100 the label starts 250 points higher, so its top lies 150 points above
  // the screen. Values past 1 are extrapolated, which lets the spring swing a little beyond its
  // place.
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [-topPosition - HIDDEN, 0] });
  const isLeft = side === sides.LEFT;
  return (
    <Animated.View
      style={[
        styles.label,
        isLeft ? styles.left : styles.right,
        isLeft && topPosition < CLOSE_BUTTON && { left: CLOSE_BUTTON },
        { top: topPosition, maxWidth: width / 2 - 2 * sizes.padding, transform: [{ translateY }] },
      ]}
    >
      <View style={styles.box}>
        <Text numberOfLines={1} style={styles.name}>
          {slot ? cleanString(slot.Name) : Theme.dictionary.product.slotNotFound}
        </Text>
      </View>
      <HalveDiscountPriceView side={side} {...price} />
    </Animated.View>
  );
}

const { fonts, radius, shadow, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  label: { position: 'absolute', gap: sizes.smallPadding, pointerEvents: 'none' },
  left: { left: sizes.padding, alignItems: 'flex-start' },
  right: { right: sizes.padding, alignItems: 'flex-end' },
  box: {
    ...shadow,
    maxWidth: '100%',
    paddingHorizontal: sizes.halfPadding,
    paddingVertical: sizes.smallPadding,
    borderRadius: radius.card,
    backgroundColor: uiColors.card,
  },
  name: { ...fonts.title, color: uiColors.onCard },
});
