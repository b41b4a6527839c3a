import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { money } from '../../core/money';
import { Theme } from '../../theme/Theme';
import { DeleteCross } from '../cards/DeleteCross';
import { OldPrice } from './OldPrice';

export interface DiscountPriceViewProps {
  price?: number | null;
  /** Without the discount. */
  oldPrice?: number | null;
  /** The sign after the price: roubles by default. */
  currency?: string;
  /** The lowest of several. */
  isPriceFrom?: boolean;
  /** Shows a cross in the corner. */
  onDeletePress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * A price as cards show it: with the price before the discount, and how much that is. Without a price it draws nothing.
 * Nor is 0 shown by itself: what is put together out of dishes has no price of its own.
 */
export function DiscountPriceView({
  price = 0,
  oldPrice,
  currency,
  isPriceFrom,
  onDeletePress,
  style,
}: DiscountPriceViewProps) {
  if (price === null) return null;
  const { hideProductDiscountBadge } = AppConfigService.getInstance();
  return (
    <View style={style}>
      {!!price && !!oldPrice && !hideProductDiscountBadge && (
        <View style={styles.badge}>
          <Text style={styles.badgeText}>{`${discountPercent(price, oldPrice)}%`}</Text>
        </View>
      )}
      <View style={[styles.row, onDeletePress && styles.besideCross]}>
        {(price > 0 || !!oldPrice) && (
          <Text style={[styles.price, !!oldPrice && styles.discounted]}>
            {isPriceFrom && (
              <Text style={fonts.caption}>{`${Theme.dictionary.product.priceFrom.toLowerCase()}  `}</Text>
            )}
            {money(price, currency)}
          </Text>
        )}
        {!!oldPrice && <OldPrice price={oldPrice} currency={currency} />}
      </View>
      {onDeletePress && <DeleteCross onPress={onDeletePress} style={styles.cross} />}
    </View>
  );
}

/** In whole per cent. Negative for a product that has become dearer. */
export const discountPercent = (price: number, oldPrice: number): number =>
  Math.round(100 - (price * 100) / oldPrice);

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    marginBottom: sizes.smallPadding,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 6,
    backgroundColor: colors.primary,
  },
  badgeText: { ...fonts.price, fontSize: 12, color: colors.onPrimary },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: sizes.halfPadding },
  besideCross: { paddingRight: 24, minHeight: 24 },
  price: { ...fonts.price, fontSize: 18 },
  discounted: { color: colors.accent },
  cross: { position: 'absolute', top: 0, right: 0 },
});
