/*
 * Draws one row of a combo, which the guest presses to choose a dish for that slot. With a dish it
 * shows the dish's picture, name, description and measure, and a badge if there is an added value.
 * Without one it shows the slot's own picture and name and asks for a choice. It keeps no choice
 * itself: both looks follow from whether `dish` is there.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getProductMeasureString } from '../../../menu/measures';
import { pictureLink } from '../../../menu/pictureLink';
import { getProductAddedValue } from '../../../menu/prices';
import type { StoredProduct } from '../../../menu/types';
import { useWindowSize } from '../../../platform/screenSize';
import { Theme } from '../../../theme/Theme';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/widgets/Icon';
import { Image } from '../../../ui/widgets/Image';
import type { ProductSlot } from '../../types';
import { slotLabel } from '../slotTexts';

/** Of the window's shorter side. */
const PICTURE_SHARE = 0.26;

/** In points. */
const LARGEST_PICTURE = 130;

interface ComboSlotItemProps {
  slot: ProductSlot;
  /**
   * Absent while nothing is chosen, and also when the chosen dish can't be had any more.
   */
  dish?: StoredProduct;
  onPress: () => void;
}

/** The dish that is chosen for a slot, or the wish for one. */
export function ComboSlotItem({ slot, dish, onPress }: ComboSlotItemProps) {
  const { height, width } = useWindowSize();
  // A window 390 points wide and 800 high gives about 101 points; from a shorter side of 500 on,
  // the picture stays at 130. Going by the shorter side keeps the size the same when the device is
  // turned.
  const side = Math.min(PICTURE_SHARE * Math.min(width, height), LARGEST_PICTURE);
  const addedValue = getProductAddedValue(dish);
  // The description loses one final full stop so that the measure can follow after a comma: "Ham
  // and cheese." and "300 g" become "Ham and cheese, 300 g". Whichever of the two is empty is left
  // out, together with its comma.
  const details = dish
    ? [dish.Description.trim().replace(/\.$/, ''), getProductMeasureString(dish)].filter(Boolean).join(', ')
    : Theme.dictionary.product.comboUnselectMessage;
  // A dish's picture fills the square and may be cropped, while that of an empty slot is shown
  // whole.
  return (
    <PressSurface
      onPress={onPress}
      hitSlop={0}
      accessibilityLabel={slotLabel(slot, dish)}
      style={[styles.tile, dish ? styles.filled : styles.empty]}
    >
      <Image
        source={{ uri: dish ? dish.NormalImageURL.Path : getSlotImage(slot) }}
        resizeMode={dish ? 'cover' : 'contain'}
        borderRadius={radius.card}
        style={{ width: side, height: side }}
      />
      {addedValue !== null && <Text style={styles.badge}>{addedValue}</Text>}
      <View style={styles.texts}>
        <View style={styles.titleRow}>
          <Text style={styles.title}>{dish?.Name ?? slot.Name}</Text>
          <Icon name="chevron-forward-outline" size="small" color={fonts.caption.color} />
        </View>
        <Text numberOfLines={3} style={styles.details}>
          {details}
        </Text>
      </View>
    </PressSurface>
  );
}

/**
 * The mobile picture counts only if it has a path; an entry with an empty one gives way to the
 * usual picture.
 */
const getSlotImage = ({ Image: usual, ImageMobile: mobile }: ProductSlot): string =>
  pictureLink(mobile?.Path ? mobile : usual);

const { colors, fonts, radius, shadow, sizes, uiColors } = Theme;

/**
 * Both looks share the border width of the tile, transparent on a filled one, so the row doesn't
 * shift when a dish is chosen.
 */
const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.padding,
    padding: sizes.halfPadding,
    borderRadius: radius.card,
    borderWidth: 1,
  },
  filled: { ...shadow, backgroundColor: uiColors.card, borderColor: 'transparent' },
  empty: {
    backgroundColor: colors.background,
    borderColor: colors.onBackground10,
    borderStyle: 'dashed',
  },
  badge: {
    ...fonts.addedValue,
    position: 'absolute',
    top: sizes.smallPadding,
    left: sizes.smallPadding,
    paddingVertical: 2,
    paddingHorizontal: sizes.halfPadding,
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: uiColors.button,
    color: uiColors.onButton,
  },
  texts: { flex: 1, gap: sizes.smallPadding },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: sizes.smallPadding },
  title: { ...fonts.title, flex: 1 },
  details: fonts.caption,
});
