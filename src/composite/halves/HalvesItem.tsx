/*
 * Draws one dish of a column as a pressable radio item and shifts, scales and fades it by its
 * distance from the middle. These effects are interpolated from the column's shared scroll value,
 * so scrolling moves the dish without rendering it again. A press just reports the index; the
 * column scrolls there, and the choice follows from where it comes to rest.
 */
import { memo, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { cleanString } from '../../core/text';
import type { StoredProduct } from '../../menu/types';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Image } from '../../ui/widgets/Image';
import { StaticImage } from '../../ui/widgets/StaticImage';
import { scales } from './columns';
import { type Side, sides } from './types';

interface HalvesItemProps {
  side: Side;
  /** Its position in the column. */
  index: number;
  product: StoredProduct;
  /** Of the round picture, and the item's height. */
  size: number;
  columnWidth: number;
  /** The column's offset. */
  scrollPosition: Animated.Value;
  isChosen: boolean;
  /** The chosen dish or one beside it. */
  isNear: boolean;
  /**
   * Shared by the whole column, which fades it from 1 to 0 when the halves are joined. The chosen
   * dish ignores it and so stays visible.
   */
  othersOpacity: Animated.Value;
  /**
   * Has to keep its identity between renders, or memo would draw each item of the column again.
   */
  onPress: (index: number) => void;
}

/** A round dish in the middle of the screen, of which its column shows one half. */
export const HalvesItem = memo(function HalvesItem({
  side,
  index,
  product,
  size,
  columnWidth,
  scrollPosition,
  isChosen,
  isNear,
  othersOpacity,
  onPress,
}: HalvesItemProps) {
  const [isLoaded, setIsLoaded] = useState(false);
  // Maps the column's offset to a value for this dish. With size 200 and index 2 the dish is
  // centred at offset 400; during(0.7, 1, 0.7) gives 1 there, 0.85 at 300, and stays at 0.7 from
  // 200 down and from 600 up.
  const during = (before: number, centred: number, after: number) =>
    scrollPosition.interpolate({
      inputRange: [(index - 1) * size, index * size, (index + 1) * size],
      outputRange: [before, centred, after],
      extrapolate: 'clamp',
    });
  const opacity = during(0.7, 1, 0.7);
  const tilt = AppConfigService.getInstance().halvesRotateX ?? 0;
  // Without a picture nothing reports a load, so the placeholder remains.
  const picture = product.CombineMobileImageURL?.Path;
  // The dish's centre lies on the column's inner edge, and the column cuts off the rest. With a
  // column 180 wide and size 200, left is 80 in the left column and -100 in the right one, so each
  // shows 100 points.
  return (
    <PressSurface
      role="radio"
      checked={isChosen}
      // A guest who goes on by keyboard passes the neighbours only, and the column stays where it is.
      tabIndex={isNear ? 0 : -1}
      accessibilityLabel={cleanString(product.Name) ?? ''}
      hitSlop={0}
      onPress={() => onPress(index)}
      style={[styles.item, { width: columnWidth, height: size }]}
    >
      <Animated.View
        style={[
          styles.dish,
          { width: size, height: size, left: (side === sides.LEFT ? columnWidth : 0) - size / 2 },
          {
            opacity: isChosen ? opacity : Animated.multiply(opacity, othersOpacity),
            transform: [
              { translateY: during(size / 4, 1, -size / 4) },
              { scale: during(0.7, scales.chosen, 0.7) },
            ],
          },
        ]}
      >
        {isLoaded ? (
          <View
            style={[
              styles.disc,
              { transform: [{ scale: 0.975 }, { rotateX: `${tilt}deg` }], elevation: tilt ? 0 : 6 },
            ]}
          />
        ) : (
          <StaticImage source={Theme.images.halvesPlaceholder} style={styles.placeholder} />
        )}
        {!!picture && (
          <Image
            noPlaceholder
            source={{ uri: picture }}
            index={index}
            style={styles.picture}
            onLoadEnd={() => setIsLoaded(true)}
          />
        )}
      </Animated.View>
    </PressSurface>
  );
});

const styles = StyleSheet.create({
  // The column would cut the frame of the focus.
  item: { outlineOffset: -3 },
  dish: { position: 'absolute', top: 0 },
  disc: {
    ...StyleSheet.absoluteFill,
    borderRadius: 1000,
    backgroundColor: '#fff',
    ...Theme.shadow,
    shadowOpacity: 0.5,
    shadowRadius: 6,
  },
  placeholder: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    borderRadius: 1000,
    transform: [{ scale: 0.98 }],
  },
  picture: { width: '100%', height: '100%' },
});
