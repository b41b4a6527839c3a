import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppConfigService } from '../../../core/AppConfigService';
import type { StoredProduct } from '../../../menu/types';
import { useWindowSize } from '../../../platform/screenSize';
import { getHexOpacity } from '../../../theme/opacity';
import { Theme } from '../../../theme/Theme';
import { getSpringAnimation } from '../../../ui/animations';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/widgets/Icon';
import { Image } from '../../../ui/widgets/Image';
import type { ProductSlot } from '../../types';
import { getWhole } from '../composition';
import { slotLabel } from '../slotTexts';
import type { SlotsState } from '../types';

/** In points. */
const WIDEST = 400;

/** Of the window's height: the choice and the button have to show too. */
const MOST_HEIGHT = 0.55;

/** In points, between two quarters. */
const GAP = 4;

/** In ms: until the first quarter moves, and from each to the next. */
const pulse = { start: 500, step: 200 } as const;

interface SlotsImageProps {
  composition: SlotsState;
  onSlotPress: (position: number) => void;
}

/** The quarters, which together make a whole pizza. */
export function SlotsImage({ composition: { product, slots }, onSlotPress }: SlotsImageProps) {
  const side = useDiscSize();
  if (!product) return null;
  return (
    <View style={[styles.disc, { width: side }]}>
      {getWhole(product).slots.map((slot, position) => (
        <Quarter
          key={slot.ID}
          slot={slot}
          position={position}
          dish={slots[position]}
          discSize={side}
          onPress={() => onSlotPress(position)}
        />
      ))}
    </View>
  );
}

function useDiscSize(): number {
  const { height, width } = useWindowSize();
  const side = Math.min(width - 2 * sizes.padding, WIDEST, MOST_HEIGHT * height);
  return 2 * Math.floor(side / 2);
}

interface QuarterProps {
  slot: ProductSlot;
  position: number;
  dish?: StoredProduct;
  discSize: number;
  onPress: () => void;
}

function Quarter({ slot, position, dish, discSize, onPress }: QuarterProps) {
  const side = (discSize - GAP) / 2;
  const isLeft = position % 2 === 0;
  const isTop = position < 2;
  const picture = dish?.CombineMobileImageURL?.Path;
  const scale = usePulse(position);
  const { quarterRotatedPositionRatio: ratio = 0, quarterRotateX: tilt } = AppConfigService.getInstance();
  // Towards the middle of the disc.
  const shift = tilt && !picture ? (isTop ? 1 : -1) * side * ratio : 0;
  return (
    <Animated.View
      style={{
        transform: [{ scale }, { translateY: shift }, { rotateX: `${picture ? 0 : (tilt ?? 0)}deg` }],
      }}
    >
      <PressSurface
        hitSlop={0}
        iosOpacity={0.8}
        accessibilityLabel={slotLabel(slot, dish)}
        onPress={onPress}
        style={[
          styles.quarter,
          { width: side, height: side, [outerCorner(isTop, isLeft)]: side },
          !picture && styles.empty,
          slot.IsRequired && !dish && styles.required,
        ]}
      >
        {picture ? (
          <Image
            noPlaceholder
            source={{ uri: picture }}
            index={position}
            style={[
              styles.picture,
              {
                width: discSize,
                height: discSize,
                left: isLeft ? 0 : -discSize / 2,
                top: isTop ? -GAP / 2 : -discSize / 2,
              },
            ]}
          />
        ) : (
          <Icon
            type="community"
            name="gesture-tap"
            size={40}
            color={getHexOpacity(uiColors.onCard, 20)}
            style={{
              transform: [
                { translateX: (isLeft ? 0.1 : -0.1) * side },
                { translateY: (isTop ? 0.1 : -0.1) * side + shift / 2 },
              ],
            }}
          />
        )}
      </PressSurface>
    </Animated.View>
  );
}

const outerCorner = (isTop: boolean, isLeft: boolean): keyof ViewStyle =>
  `border${isTop ? 'Top' : 'Bottom'}${isLeft ? 'Left' : 'Right'}Radius`;

/** Each quarter moves once when the pizza first shows: it can be pressed. */
function usePulse(position: number) {
  const [motion] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const delay = pulse.start + pulse.step * position;
    const animation = getSpringAnimation(motion, 2, true, { bounciness: 17, delay });
    animation.start();
    return () => animation.stop();
  }, [motion, position]);
  return motion.interpolate({ inputRange: [0, 1, 2], outputRange: [1, 0.95, 1] });
}

const { colors, shadow, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  disc: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, alignSelf: 'center' },
  quarter: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: uiColors.card,
  },
  empty: { ...shadow, borderWidth: 1, borderStyle: 'dashed', borderColor: colors.onBackground10 },
  required: { borderColor: colors.error },
  picture: { position: 'absolute' },
});
