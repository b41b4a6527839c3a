import { StyleSheet, Text } from 'react-native';
import { getBeautyPrice } from '../../theme/price';
import { Theme } from '../../theme/Theme';

export const priceText = (price: number, currency: string): string => `${getBeautyPrice(price)} ${currency}`;

/** What the guest would pay without the discount. */
export const OldPrice = ({ price, currency }: { price: number; currency: string }) => (
  <Text style={styles.oldPrice}>{priceText(price, currency)}</Text>
);

const styles = StyleSheet.create({
  oldPrice: { ...Theme.fonts.caption, fontSize: 14, textDecorationLine: 'line-through' },
});
