/*
 * Puts a formatted price and its currency sign into one string, and draws such a string struck
 * through as the price before a discount.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { getBeautyPrice } from '../../theme/price';
import { Theme } from '../../theme/Theme';

/**
 * The sign has no default here, so callers must pass one.
 */
export const priceText = (price: number, currency: string): string => `${getBeautyPrice(price)} ${currency}`;

/** What the guest would pay without the discount. */
export const OldPrice = ({
  price,
  currency,
  style,
}: {
  price: number;
  currency: string;
  style?: StyleProp<TextStyle>;
}) => <Text style={[styles.oldPrice, style]}>{priceText(price, currency)}</Text>;

const styles = StyleSheet.create({
  oldPrice: { ...Theme.fonts.caption, fontSize: 14, textDecorationLine: 'line-through' },
});
