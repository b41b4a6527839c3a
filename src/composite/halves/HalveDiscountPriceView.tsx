/*
 * Draws the price of one half and, if it has an old price, a badge with the percentage beside it
 * and the old price below. The side mirrors the layout: the left half starts at the left edge with
 * the badge to the right of the price, the right half ends at the right edge with its row
 * reversed.
 */
import { StyleSheet, Text, View } from 'react-native';
import { money } from '../../core/money';
import { discountPercent } from '../../product/prices/DiscountPriceView';
import { OldPrice } from '../../product/prices/OldPrice';
import { Theme } from '../../theme/Theme';
import type { HalfPrice } from './composition';
import { type Side, sides } from './types';

/** What a half costs. The badge stands on the side of the screen's middle. */
export function HalveDiscountPriceView({ side, price, oldPrice, currency }: HalfPrice & { side: Side }) {
  const isRight = side === sides.RIGHT;
  // An old price that is absent or 0 leaves just the plain price. The double negation matters for
  // 0: a bare 0 would be rendered as text outside a Text, which React Native refuses.
  return (
    <View style={isRight ? styles.atEnd : styles.atStart}>
      <View style={[styles.row, isRight && styles.reversed]}>
        <Text style={[styles.price, !!oldPrice && styles.discounted]}>{money(price, currency)}</Text>
        {!!oldPrice && <Text style={styles.badge}>{`- ${discountPercent(price, oldPrice)}%`}</Text>}
      </View>
      {!!oldPrice && <OldPrice price={oldPrice} currency={currency} />}
    </View>
  );
}

const { colors, fonts, radius, sizes } = Theme;

const styles = StyleSheet.create({
  atStart: { alignItems: 'flex-start' },
  atEnd: { alignItems: 'flex-end' },
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.smallPadding },
  reversed: { flexDirection: 'row-reverse' },
  price: { ...fonts.price, fontSize: 19 },
  discounted: { color: colors.accent },
  badge: {
    ...fonts.price,
    fontSize: 13,
    opacity: 0.8,
    color: colors.onPrimary,
    backgroundColor: colors.primary,
    paddingHorizontal: sizes.smallPadding,
    paddingVertical: 1,
    borderRadius: radius.card / 2,
    overflow: 'hidden',
  },
});
