import { memo, useEffect, useRef, useState } from 'react';
import { Animated, Platform, StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { getSpringAnimation, getTimingAnimation } from '../../ui/animations';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { HIDDEN_SCALE } from '../../ui/popIn';
import { Icon } from '../../ui/widgets/Icon';
import { Image } from '../../ui/widgets/Image';
import { isRemovePart, type PartProps, partTexts } from './partTexts';

/** Of the round picture, whose lower half lies on the card. */
const PICTURE = 65;

/** In ms from one spring to the next. */
const STEP = 100;

const isAndroid = Platform.OS === 'android';

interface ModifierTileProps extends PartProps {
  width: number;
  /** The whole category lists things to leave out. */
  isRemoveModifierCategory: boolean;
  onRemovePress: (modifierId: string) => void;
}

/** A part with its picture. Each press adds a unit, the cross takes all of them out. */
export const ModifierTile = memo(function ModifierTile({
  width,
  isRemoveModifierCategory,
  onPress,
  onRemovePress,
  ...part
}: ModifierTileProps) {
  const { modifier, count } = part;
  const { name, price, oldPrice, sum, label } = partTexts(part);
  const {
    constructorModifierNameRows: nameRows,
    appTextColor,
    modifierBackground,
  } = AppConfigService.getInstance();
  const isPicked = count > 0;
  const isFull = Boolean(modifier.ModifierCountMax) && count === modifier.ModifierCountMax;
  const isRemove = isRemovePart(modifier, isRemoveModifierCategory);
  const { fade, motion, counterScale, removeScale } = usePickAnimation(count);

  const shift = motion.interpolate({ inputRange: [0, 1], outputRange: [0, -10] });
  const shrink = motion.interpolate({ inputRange: [0, 1], outputRange: [1, 0.94] });
  const tileScale = isAndroid ? shrink : isPicked ? 0.96 : 1;
  const icon = isRemove ? 'minus-circle' : isFull ? 'check-circle' : 'plus-circle';

  return (
    <Animated.View style={[styles.tile, { width, transform: [{ scale: tileScale }] }]}>
      <PressSurface
        repeats
        hitSlop={isAndroid ? sizes.halfPadding : 0}
        accessibilityLabel={label}
        onPress={() => onPress(modifier)}
        style={styles.surface}
      >
        <View
          style={[
            styles.card,
            isPicked && styles.pickedCard,
            { height: 10 * nameRows + 100, backgroundColor: modifierBackground || uiColors.card },
          ]}
        >
          <Text
            numberOfLines={nameRows}
            style={[styles.name, { color: isRemove ? colors.error : appTextColor || fonts.title.color }]}
          >
            {name}
          </Text>
          <View style={styles.bottomRow}>
            <View style={styles.prices}>
              {price !== '' && <Text style={styles.price}>{price}</Text>}
              {oldPrice !== '' && <Text style={styles.oldPrice}>{oldPrice}</Text>}
            </View>
            <Icon type="community" name={icon} color={isFull ? colors.success : undefined} />
          </View>
        </View>
        <Animated.View
          style={[styles.picture, { transform: [{ translateX: shift }, { scale: isAndroid ? 1 : shrink }] }]}
        >
          <Image
            source={{ uri: modifier.SmallImageResized }}
            borderRadius={PICTURE / 2}
            style={styles.fill}
          />
          {!isRemove && (
            <Animated.View style={[styles.fill, styles.shade, { opacity: Animated.multiply(fade, 0.5) }]} />
          )}
          {isRemove && isPicked && (
            <View style={[styles.fill, styles.struckOut]}>
              <View style={styles.bar} />
            </View>
          )}
          {!isRemove && isPicked && (
            <Animated.View style={[styles.fill, styles.counter, { transform: [{ scale: counterScale }] }]}>
              <Text style={styles.count}>{count}</Text>
              <Text numberOfLines={1} style={styles.sum}>
                {sum}
              </Text>
            </Animated.View>
          )}
        </Animated.View>
      </PressSurface>
      {isPicked && (
        <Animated.View style={[styles.removePlace, { transform: [{ scale: removeScale }] }]}>
          <PressSurface
            repeats
            hitSlop={0}
            accessibilityLabel={`${Theme.dictionary.basic.delete}: ${name}`}
            onPress={() => onRemovePress(modifier.ModifierID)}
            style={styles.removeButton}
          >
            <View style={styles.removeCircle}>
              <Icon name="ios-close" size={16} color="#fff" />
            </View>
          </PressSurface>
        </Animated.View>
      )}
    </Animated.View>
  );
});

/** The picture darkens and makes room, then the count pops up, then the cross. */
function usePickAnimation(count: number) {
  const [values] = useState(() => ({
    fade: new Animated.Value(HIDDEN_SCALE),
    motion: new Animated.Value(HIDDEN_SCALE),
    counterScale: new Animated.Value(HIDDEN_SCALE),
    removeScale: new Animated.Value(HIDDEN_SCALE),
  }));
  const shownCount = useRef(0);
  useEffect(() => {
    // Most tiles of a long list show for the first time without a pick: there is nothing to move.
    if (count === shownCount.current) return;
    shownCount.current = count;
    const target = count > 0 ? 1 : HIDDEN_SCALE;
    Animated.parallel([
      getTimingAnimation(values.fade, target, true),
      getSpringAnimation(values.motion, target, true),
      getSpringAnimation(values.counterScale, target, true, { delay: STEP }),
      getSpringAnimation(values.removeScale, target, true, { delay: 2 * STEP }),
    ]).start();
  }, [values, count]);
  return values;
}

const { colors, fonts, shadow, sizes, uiColors } = Theme;

const REMOVE_BUTTON = 36;

const styles = StyleSheet.create({
  tile: { marginHorizontal: sizes.padding / 2 },
  surface: { alignItems: 'center' },
  card: {
    ...shadow,
    width: '100%',
    marginTop: PICTURE / 2,
    paddingTop: PICTURE / 2 + sizes.smallPadding,
    paddingHorizontal: 6,
    paddingBottom: 6,
    justifyContent: 'space-between',
    borderRadius: 10,
    shadowOpacity: 0.12,
  },
  pickedCard: { ...shadow, shadowRadius: 2, shadowOpacity: 0.12, elevation: 2 },
  name: { ...fonts.description, fontSize: 13, lineHeight: 15 },
  bottomRow: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  prices: { flexShrink: 1 },
  price: { ...fonts.price, fontSize: 13 },
  oldPrice: { ...fonts.caption, fontSize: 12, textDecorationLine: 'line-through' },
  picture: { position: 'absolute', top: 0, width: PICTURE, height: PICTURE },
  fill: { ...StyleSheet.absoluteFill, borderRadius: PICTURE / 2 },
  shade: { backgroundColor: '#000' },
  counter: { alignItems: 'center', justifyContent: 'center' },
  count: { ...fonts.title, fontSize: 27, lineHeight: 30, fontWeight: '700', color: '#fff' },
  sum: {
    ...fonts.caption,
    fontWeight: '600',
    paddingHorizontal: sizes.smallPadding,
    borderRadius: sizes.halfPadding,
    color: '#fff',
    backgroundColor: getHexOpacity('#000000', 30),
    overflow: 'hidden',
  },
  struckOut: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: isAndroid ? 4 : 2,
    borderColor: colors.error,
    overflow: 'hidden',
  },
  bar: { width: '100%', height: 4, backgroundColor: colors.error, transform: [{ rotate: '-45deg' }] },
  // The circle stands 5 from the right and 12 from the top, with room for a finger around it.
  removePlace: {
    position: 'absolute',
    top: 12 - (REMOVE_BUTTON - 20) / 2,
    right: 5 - (REMOVE_BUTTON - 20) / 2,
  },
  removeButton: {
    width: REMOVE_BUTTON,
    height: REMOVE_BUTTON,
    alignItems: 'center',
    justifyContent: 'center',
  },
  removeCircle: {
    ...shadow,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'red',
  },
});
