/*
 * Draws one extra as a checkbox row with the counter lying over it. The row keeps no choice
 * itself: selectedCount comes from the list, and a press, a plus or a minus goes back through the
 * ModifierHandlers and shows here once a new count comes down. Two separate levels move things:
 * entrance runs once after mounting and brings the whole row in, choice follows isSelected and
 * trades the tick box for the counter while the name makes room.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { money } from '../../core/money';
import type { PricesById } from '../../menu/discounts/types';
import { getProductMeasureString } from '../../menu/measures';
import { getModifierPriceWithPriceModified } from '../../menu/prices';
import type { StoredModifier } from '../../menu/types';
import { triggerLight } from '../../platform/haptics';
import { Theme } from '../../theme/Theme';
import { getSpringAnimation, useLevel } from '../../ui/animations';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/widgets/Icon';
import { OldPrice } from '../prices/OldPrice';
import { ProductSelectorModifierCounter } from './ProductSelectorModifierCounter';
import { type SelectedModifier, selectModifier, unitsAllowed } from './selection';

/**
 * The list multiplies this by its rows to size the pages, so the row's style has to keep to the
 * same height.
 */
export const MODIFIER_ROW_HEIGHT = 40;

/** How far the name moves for the counter, in points. */
const COUNTER_ROOM = 60;

/** In ms. The sheet comes first, then its rows one after another. */
const ENTRANCE_DELAY = 600;
/**
 * Added for each place on the page: rows 0 to 3 start after 600, 650, 700 and 750 ms. The index
 * restarts on each page, so later pages don't wait longer.
 */
const STEP = 50;

export interface ModifierHandlers {
  /** A plus tells only whose it is. */
  onAddModifier: (added: SelectedModifier | Pick<SelectedModifier, 'id'>) => void;
  /** All its units. */
  onRemoveModifier: (id: string) => void;
  onDownModifierCount: (id: string) => void;
}

interface ProductSelectorModifierItemProps extends ModifierHandlers {
  modifier: StoredModifier;
  modifiersPriceModified?: PricesById;
  /** 0: not chosen. */
  selectedCount: number;
  /** The place on the page. */
  index: number;
}

/** An extra that can be ticked, and then counted. */
export function ProductSelectorModifierItem({
  modifier,
  modifiersPriceModified,
  selectedCount,
  index,
  onAddModifier,
  onRemoveModifier,
  onDownModifierCount,
}: ProductSelectorModifierItemProps) {
  const isSelected = selectedCount > 0;
  // The initialiser runs once, so a render with a new count keeps the same value and the row
  // doesn't come in again.
  const [entrance] = useState(() => new Animated.Value(0));
  const choice = useLevel(isSelected, getSpringAnimation, true);
  // As an effect event this reads index without making it a dependency: the entrance plays once
  // per mount, even if the row's place changes later. The returned function stops the spring when
  // the row unmounts.
  const comeIn = useEffectEvent(() => {
    const animation = getSpringAnimation(entrance, 1, true, { delay: ENTRANCE_DELAY + STEP * index });
    animation.start();
    return () => animation.stop();
  });
  useEffect(() => comeIn(), []);
  // Without a clamp a spring that overshoots carries the value past its end: a level of 1.1
  // between 0 and 60 gives 66.
  const along = (value: Animated.Value, from: number, to: number) =>
    value.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

  const { ID: id } = modifier;
  const name = [modifier.Name, getProductMeasureString(modifier)].filter(Boolean).join(', ');
  const { price, oldPrice } = getModifierPriceWithPriceModified(modifier, modifiersPriceModified);
  // For one unit, whatever the count; the total stands in the chip above the rows.
  const shownPrice = `+${money(price)}`;
  // A press on a chosen row drops all its units at once. The first press sends the whole selection
  // made by selectModifier; the plus can do with the id, because the extra is chosen by then.
  const press = () => {
    if (isSelected) return onRemoveModifier(id);
    triggerLight();
    onAddModifier(selectModifier(modifier));
  };
  return (
    <Animated.View
      style={{
        opacity: entrance.interpolate({ inputRange: [0, 0.6], outputRange: [0, 1], extrapolate: 'clamp' }),
        transform: [{ translateY: along(entrance, MODIFIER_ROW_HEIGHT, 0) }],
      }}
    >
      <PressSurface
        role="checkbox"
        checked={isSelected}
        hitSlop={0}
        accessibilityLabel={`${name}, ${shownPrice}`}
        onPress={press}
        style={styles.row}
      >
        <Animated.View
          style={{ opacity: along(choice, 1, 0), transform: [{ translateX: along(choice, 0, -50) }] }}
        >
          <Icon
            type="community"
            name={isSelected ? 'checkbox-marked' : 'checkbox-blank-outline'}
            color={fonts.description.color}
          />
        </Animated.View>
        <Animated.View
          style={[
            styles.namePlace,
            isSelected && styles.besideCounter,
            { transform: [{ translateX: along(choice, 0, COUNTER_ROOM) }] },
          ]}
        >
          <Text numberOfLines={2} style={[styles.name, isSelected && styles.selectedName]}>
            {name}
          </Text>
        </Animated.View>
        <View style={styles.prices}>
          <Text
            style={[
              styles.price,
              isSelected && styles.selectedPrice,
              oldPrice !== undefined && styles.discounted,
            ]}
          >
            {shownPrice}
          </Text>
          {oldPrice !== undefined && <OldPrice price={oldPrice} style={styles.oldPrice} />}
        </View>
      </PressSurface>
      <ProductSelectorModifierCounter
        name={modifier.Name}
        selected={isSelected}
        count={selectedCount || 1}
        maxCount={unitsAllowed(modifier)}
        onAddPress={() => {
          onAddModifier({ id });
          triggerLight();
        }}
        onRemovePress={() => onDownModifierCount(id)}
        deleteModifier={() => onRemoveModifier(id)}
      />
    </Animated.View>
  );
}

const { colors, fonts, sizes } = Theme;

/**
 * A transform doesn't change the layout, so a chosen name also gets a wider right margin: it ends
 * 60 points earlier, moves 60 to the right and stays clear of the prices.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: MODIFIER_ROW_HEIGHT,
    paddingHorizontal: sizes.padding,
  },
  namePlace: { flex: 1, marginHorizontal: sizes.halfPadding },
  besideCounter: { marginRight: COUNTER_ROOM + sizes.halfPadding },
  name: { ...fonts.description, fontSize: 14, lineHeight: 17 },
  selectedName: { color: fonts.title.color },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: sizes.smallPadding },
  price: { ...fonts.description, fontWeight: '600' },
  selectedPrice: { color: colors.success },
  discounted: { fontSize: 15, fontWeight: '700', color: colors.accent },
  oldPrice: { fontSize: 11 },
});
