/*
 * Draws an option's price on one line, with the old price before it when there is one and the
 * present price then in the accent colour. A missing price is written as 0.
 */
import { StyleSheet, Text, View } from 'react-native';
import { money } from '../../core/money';
import { Theme } from '../../theme/Theme';
import type { DiscountPriceViewProps } from './DiscountPriceView';
import { OldPrice } from './OldPrice';

/** A price at the end of an option's row, also when it is 0. */
export function OptionDiscountPriceView({
  price,
  oldPrice,
  currency,
  isPriceFrom,
  style,
}: Omit<DiscountPriceViewProps, 'onDeletePress'>) {
  // Ends in a space because the price is appended directly, as in 'от 80 ₽'.
  const from = isPriceFrom ? `${Theme.dictionary.product.priceFrom.toLowerCase()} ` : '';
  return (
    <View style={[styles.row, style]}>
      {!!oldPrice && <OldPrice price={oldPrice} currency={currency} />}
      <Text style={[Theme.fonts.price, !!oldPrice && styles.discounted]}>
        {from + money(price ?? 0, currency)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', gap: Theme.sizes.halfPadding },
  discounted: { color: Theme.colors.accent },
});
