import { StyleSheet, Text, View } from 'react-native';
import { money, points } from '../../core/money';
import { Theme } from '../../theme/Theme';
import { type Loyalty, momentOf, paidForDishes } from './orderFigures';
import type { OrderHistoryItem } from './types';

/** An order in the list. */
export function OrderInfo({ item, bonusSystem, isBonusSystemEnabled }: Loyalty & { item: OrderHistoryItem }) {
  const amount = paidForDishes(item, bonusSystem);
  const { basic, cabinet, order, product } = Theme.dictionary;
  return (
    <View style={styles.row}>
      <View style={styles.column}>
        <Text style={styles.total}>{`${product.priceSum} ${money(item.DeliveryCost + amount)}`}</Text>
        <Text style={fonts.description}>{`${order.orderPrice} ${money(amount)}`}</Text>
        <Text style={fonts.description}>{`${basic.delivery} ${money(item.DeliveryCost)}`}</Text>
        <Text style={fonts.description}>{`${cabinet.order}: № ${item.Number}`}</Text>
        <Text style={fonts.caption}>
          {[item.StatusTitle, momentOf(item.CreatedDate)].filter(Boolean).join(' ')}
        </Text>
      </View>
      {isBonusSystemEnabled && (
        <View style={styles.points}>
          <Text style={styles.credited}>{`+${points(item.PointsAccrual)}`}</Text>
          <Text style={styles.spent}>{`-${points(item.PointsWriteOff)}`}</Text>
        </View>
      )}
    </View>
  );
}

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: sizes.padding },
  column: { flex: 1, gap: 2 },
  total: { ...fonts.title, fontWeight: '600' },
  points: { alignItems: 'flex-end', gap: 2 },
  credited: { ...fonts.price, color: colors.success },
  spent: { ...fonts.price, color: colors.error },
});
