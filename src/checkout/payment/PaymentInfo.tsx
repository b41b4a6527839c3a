import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { clientStateLoadingSelector } from '../../cart/clientState/selectors';
import {
  cartDiscountSelector,
  cartTotalPriceSelector,
  minOrderSumWithPartialPayErrorSelector,
  partialPayPointsSelector,
} from '../../cart/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import { money, points, withWholePrices } from '../../core/money';
import {
  getSumToFreeDeliverySelector,
  v2deliveryPriceSelector,
  v2priceToPaySelector,
} from '../../restaurants/delivery/selectors';
import { isDeliverySelector } from '../../restaurants/selectors';
import { useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { CardView } from '../../ui/widgets/CardView';
import { Icon } from '../../ui/widgets/Icon';
import { InfoRow } from '../../ui/widgets/InfoRow';
import {
  clientStatePriorityServiceCostSelector,
  clientStateServiceFeeCostSelector,
} from '../orderData/selectors';
import { orderToPay } from '../placing/selectors';
import { orderPointsAccrualSelector } from '../selectors';

const useOrderToPay = <T,>(selector: (state: RootState) => T): T =>
  useAppSelector((state) => selector(orderToPay(state)));

/** What the order costs, and what of it the guest pays and earns in points. */
export function PaymentInfo() {
  const total = useOrderToPay(cartTotalPriceSelector) ?? 0;
  const discount = useOrderToPay(cartDiscountSelector);
  const serviceFee = useOrderToPay(clientStateServiceFeeCostSelector);
  const priorityService = useOrderToPay(clientStatePriorityServiceCostSelector);
  const isDelivery = useOrderToPay(isDeliverySelector);
  const delivery = useOrderToPay(v2deliveryPriceSelector);
  const priceToPay = useOrderToPay(v2priceToPaySelector);
  const usedPoints = useOrderToPay(partialPayPointsSelector);
  const earnedPoints = useOrderToPay(orderPointsAccrualSelector);
  const isLoading = useAppSelector(clientStateLoadingSelector);
  const isTooSmall = useOrderToPay(minOrderSumWithPartialPayErrorSelector) !== undefined;
  const { basic, order, points: pointTexts } = Theme.dictionary;

  return (
    <View>
      <CardView contentStyle={styles.card}>
        <SubRow title={order.amountPrice} value={money(total)} />
        {serviceFee > 0 && (
          <SubRow title={AppConfigService.getInstance().serviceFeeName} value={`+${money(serviceFee)}`} />
        )}
        {priorityService > 0 && <SubRow title={order.priorityService} value={`+${money(priorityService)}`} />}
        {discount > 0 && (
          <SubRow title={basic.discount} value={`-${money(discount)}`} valueStyle={styles.gain} />
        )}
        {isDelivery && !isTooSmall && (
          <SubRow title={basic.delivery} value={delivery === 0 ? basic.free : `+${money(delivery)}`} />
        )}
        <InfoRow title={order.amountTotal} value={money(priceToPay)} valueStyle={styles.total} />
        {usedPoints !== 0 && (
          <>
            <InfoRow
              title={pointTexts.toWriteOff}
              value={`-${points(usedPoints)}`}
              valueStyle={styles.loss}
              loading={isLoading}
            />
            <View style={styles.indented}>
              <SubRow
                title={pointTexts.paidWithPoints}
                value={`-${points(usedPoints)}`}
                loading={isLoading}
              />
            </View>
          </>
        )}
        {!!earnedPoints && (
          <InfoRow title={pointTexts.toAccrual} value={`+${points(earnedPoints)}`} valueStyle={styles.gain} />
        )}
      </CardView>
      <DeliveryWarning />
    </View>
  );
}

interface SubRowProps {
  title: string;
  value: string;
  valueStyle?: StyleProp<TextStyle>;
  loading?: boolean;
}

/** A part of the sum below it. */
const SubRow = ({ title, valueStyle, ...row }: SubRowProps) => (
  <InfoRow {...row} title={`${title}:`} style={styles.part} valueStyle={[styles.bold, valueStyle]} />
);

/** What the order lacks to be delivered at all, and for free. */
function DeliveryWarning() {
  const error = useOrderToPay(minOrderSumWithPartialPayErrorSelector);
  const missing = useOrderToPay(getSumToFreeDeliverySelector);
  if (!error && !missing) return null;
  const { order } = Theme.dictionary;
  const free = missing && `${order.missingForFreeDelivery} ${money(missing)}`;
  const color = error ? colors.error : fonts.caption.color;
  return (
    <View style={styles.warning}>
      <Icon type="community" name="alert-circle-outline" size={20} color={color} />
      <Text style={[styles.warningText, { color }]}>
        {withWholePrices([error, free].filter(Boolean).join(' '))}
      </Text>
    </View>
  );
}

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  card: { padding: sizes.padding },
  part: { opacity: 0.7 },
  indented: { paddingLeft: sizes.padding },
  bold: { fontWeight: '700' },
  total: { ...fonts.title, fontWeight: '700' },
  gain: { fontWeight: '700', color: colors.success },
  loss: { fontWeight: '700', color: colors.error },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.halfPadding,
    paddingTop: sizes.halfPadding,
    paddingHorizontal: sizes.padding,
  },
  warningText: { ...fonts.caption, flexShrink: 1 },
});
