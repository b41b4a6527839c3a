/*
 * Turns one chosen extra into a chip of name, number of units and cost. It only displays: the
 * strip of chips passes the selection in, and nothing here can be pressed.
 */
import { StyleSheet, Text, View } from 'react-native';
import { money } from '../../core/money';
import type { PricesById } from '../../menu/discounts/types';
import { isRemoveModifier } from '../../menu/modifiers';
import { getModifierPriceWithPriceModified } from '../../menu/prices';
import { Theme } from '../../theme/Theme';
import type { SelectedModifier } from './selection';

export const CHIP_HEIGHT = 25;

interface ProductSelectorSelectedModifierProps {
  modifier: SelectedModifier;
  modifiersPriceModified?: PricesById;
}

/** A chosen extra, with what all its units cost. */
export function ProductSelectorSelectedModifier({
  modifier: { name, count, modifier },
  modifiersPriceModified,
}: ProductSelectorSelectedModifierProps) {
  // The price of one unit, with modifiersPriceModified taken into account; the old price isn't
  // shown on a chip.
  const { price } = getModifierPriceWithPriceModified(modifier, modifiersPriceModified);
  // Two units at 50 read as x2 +100; a single unit shows no number.
  const sum = money(count * price);
  // Decided by the name alone; such a chip gets the card's background and its text is struck
  // through.
  const takesAway = isRemoveModifier(name);
  return (
    <View style={[styles.chip, takesAway && styles.removed]}>
      <Text style={[styles.text, takesAway && styles.removedText]}>
        {`${name}${count > 1 ? ` x${count}` : ''} +${sum}`}
      </Text>
    </View>
  );
}

const { colors, fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  chip: {
    height: CHIP_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: sizes.halfPadding,
    borderRadius: radius.card,
    backgroundColor: colors.primary,
  },
  removed: { backgroundColor: uiColors.card },
  text: { ...fonts.caption, fontSize: 13, color: colors.onPrimary },
  removedText: { color: fonts.caption.color, textDecorationLine: 'line-through' },
});
