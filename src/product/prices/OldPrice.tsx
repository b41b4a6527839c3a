/*
 * Draws a formatted price struck through, in small caption type.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { money } from '../../core/money';
import { Theme } from '../../theme/Theme';

/** What the guest would pay without the discount. */
export const OldPrice = ({
  price,
  currency,
  style,
}: {
  price: number;
  currency?: string;
  /**
   * Applied after the own style, so it wins where both set the same property.
   */
  style?: StyleProp<TextStyle>;
}) => <Text style={[styles.oldPrice, style]}>{money(price, currency)}</Text>;

const styles = StyleSheet.create({
  oldPrice: { ...Theme.fonts.caption, fontSize: 14, textDecorationLine: 'line-through' },
});
