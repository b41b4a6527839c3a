import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { log } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { CardView } from '../../ui/widgets/CardView';
import { NoNews, type OrderStatusAnswer } from '../orderInfo/askOrderStatus';
import {
  isFailOrderStatus,
  isSuccessOrderStatus,
  isUnpaidOrderStatus,
  OrderStatus,
} from '../orderInfo/orderStatus';
import { useOrderQuestions } from '../orderInfo/useOrderQuestions';
import { leadOnFromPayment } from '../placing/payment';
import { isOrderToPaySelector } from '../placing/selectors';
import { OrderCompleteSuccessMessage } from './OrderCompleteSuccessMessage';
import { OrderStatusRow } from './OrderStatusRow';

interface OrderStatusV2Props {
  orderId: string;
  /** In ms. */
  updateIntervalMills: number;
  /** Hears each answer. */
  onAnswer: (answer: OrderStatusAnswer) => void;
}

/** Follows an order until nothing more becomes of it. */
export function OrderStatusV2({ orderId, updateIntervalMills, onAnswer }: OrderStatusV2Props) {
  const dispatch = useAppDispatch();
  const [status, setStatus] = useState<number>();
  /** Undefined until the first one, null while the restaurant doesn't say. */
  const [answer, setAnswer] = useState<OrderStatusAnswer | null>();
  useOrderQuestions(orderId || undefined, updateIntervalMills, {
    ask: (id) => dispatch(leadOnFromPayment(id)),
    onAnswer: (next) => {
      setStatus(next.Status);
      setAnswer(next);
      onAnswer(next);
      return !isSuccessOrderStatus(next.Status) && !isFailOrderStatus(next.Status);
    },
    onFailure: (error) => {
      log('The status of an order is unknown', messageOf(error));
      setAnswer((known) => (error instanceof NoNews && known) || null);
      return true;
    },
  });

  const { cabinet, order, payments } = Theme.dictionary;
  const { processingErrorMessage } = AppConfigService.getInstance();
  const isDone = isSuccessOrderStatus(status);
  const isFailed = isFailOrderStatus(status);
  const isUnpaid = isUnpaidOrderStatus(status);
  const isRefused = status === OrderStatus.paymentFailed;
  /** Otherwise the guest can order again, paying another way. */
  const isOrderToPay = useAppSelector(isOrderToPaySelector);
  const orderNumber = answer?.Number && answer.Number !== '0' ? answer.Number : undefined;
  const isWaiting = answer === undefined;
  if (answer === null && !isDone && !isFailed && !isUnpaid) return null;
  return (
    <CardView contentStyle={styles.card}>
      <View aria-live="polite" style={styles.lines}>
        {orderNumber && (
          <Text numberOfLines={1} style={styles.number}>
            {`${cabinet.order} № ${orderNumber}`}
          </Text>
        )}
        <OrderStatusRow status={status} title={answer?.StatusTitle} loading={isWaiting} />
        {isDone && <OrderCompleteSuccessMessage />}
        {isFailed && (
          <Text style={styles.problem}>
            {processingErrorMessage || order.lastOrderProcessingErrorMessage}
          </Text>
        )}
        {isUnpaid && (
          <Text style={isRefused ? styles.problem : styles.hint}>
            {isRefused && !isOrderToPay ? payments.paymentError : order.awaitingPayment}
          </Text>
        )}
      </View>
    </CardView>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  card: { padding: sizes.padding },
  // Room for the number, which comes later: what stands below stays where it is.
  lines: { gap: sizes.smallPadding, minHeight: 56 },
  number: fonts.bigTitle,
  problem: { ...fonts.error, fontSize: 14 },
  hint: fonts.description,
});
