import { StyleSheet, Text, View } from 'react-native';
import { minOrderSumWithPartialPayErrorSelector } from '../../cart/selectors';
import { money, withWholePrices } from '../../core/money';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { Icon } from '../../ui/widgets/Icon';
import { getSumToFreeDeliverySelector } from './selectors';

/** What the cart lacks to be delivered at all, or else for free. */
export function SumToFreeDeliveryMessage() {
  const error = useAppSelector(minOrderSumWithPartialPayErrorSelector);
  const sum = useAppSelector(getSumToFreeDeliverySelector);
  if (!error && !sum) return null;

  const { cart } = Theme.dictionary;
  const message = error ?? cart.sumToFreeDelivery.replace('<PRICE>', () => money(sum ?? 0));
  return (
    <View style={styles.row}>
      <View style={styles.icon}>
        <Icon name="information-circle-outline" color={error ? colors.error : fonts.caption.color} />
      </View>
      <Text style={[styles.text, error ? styles.error : null]}>{withWholePrices(message)}</Text>
    </View>
  );
}

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: sizes.padding,
    paddingHorizontal: sizes.padding,
  },
  icon: { opacity: 0.7, marginRight: sizes.halfPadding },
  text: { ...fonts.description, flexShrink: 1 },
  error: { color: colors.error },
});
