import { StyleSheet } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { money, points, toHundredths } from '../../core/money';
import { Theme } from '../../theme/Theme';
import { CardView } from '../../ui/widgets/CardView';
import { InfoRow } from '../../ui/widgets/InfoRow';
import type { OrderInformation } from './orderInformation';

/** What an order costs, and how that comes about. */
export function OrderInfoTotal({ order }: { order: OrderInformation }) {
  const { deliverySum, priorityServiceCost, serviceFeeCost, sum, sumTotal, sumWithDiscount = sum } = order;
  const discount = toHundredths((sum ?? 0) - (sumWithDiscount ?? 0));
  const pointsFor = (isEarned: boolean) => order.points.find(({ accrual }) => accrual === isEarned)?.sum ?? 0;
  const { basic, order: texts, points: pointTexts, product } = Theme.dictionary;
  return (
    <CardView contentStyle={styles.card}>
      {sum !== undefined && <InfoRow title={texts.amountPrice} value={money(sum)} />}
      {discount > 0 && (
        <InfoRow title={basic.discount} value={`-${money(discount)}`} valueStyle={styles.gain} />
      )}
      {pointsFor(false) > 0 && (
        <InfoRow
          title={pointTexts.toWriteOff}
          value={`-${points(pointsFor(false))}`}
          valueStyle={styles.loss}
        />
      )}
      {pointsFor(true) > 0 && (
        <InfoRow
          title={pointTexts.toAccrual}
          value={`+${points(pointsFor(true))}`}
          valueStyle={styles.earned}
        />
      )}
      {deliverySum > 0 && (
        <InfoRow title={basic.delivery} value={`+${money(deliverySum)}`} valueStyle={styles.loss} />
      )}
      {serviceFeeCost > 0 && (
        <InfoRow title={AppConfigService.getInstance().serviceFeeName} value={`+${money(serviceFeeCost)}`} />
      )}
      {priorityServiceCost > 0 && (
        <InfoRow title={texts.priorityService} value={`+${money(priorityServiceCost)}`} />
      )}
      {sumTotal !== undefined && (
        <InfoRow title={product.priceSum} value={money(sumTotal)} valueStyle={styles.total} />
      )}
    </CardView>
  );
}

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  card: { padding: sizes.padding },
  gain: { fontWeight: '700', color: colors.success },
  earned: { color: colors.success },
  loss: { color: colors.error },
  total: { ...fonts.title, fontWeight: '700' },
});
