import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { money } from '../../core/money';
import { Theme } from '../../theme/Theme';
import { OldPrice } from './OldPrice';

interface OptionDiscountPriceViewProps {
  price?: number | null;
  /** Without the discount. */
  oldPrice?: number | null;
  /** The sign after the price: roubles by default. */
  currency?: string;
  /** The lowest of several. */
  isPriceFrom?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A price at the end of an option's row. */
export function OptionDiscountPriceView({
  price,
  oldPrice,
  currency,
  isPriceFrom,
  style,
}: OptionDiscountPriceViewProps) {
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
