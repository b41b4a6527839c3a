import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { Injector } from '../../core/Injector';
import { logError } from '../../core/logging';
import { messageOf, ownField } from '../../core/outsideData';
import { AnalyticsService } from '../../core/reporting/AnalyticsService';
import { RequestError } from '../../core/server/http';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { frontRoute } from '../../navigation/navigationRef';
import { RouteNames } from '../../navigation/routeNames';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { showErrorMessage, showSuccessMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { CardView } from '../../ui/widgets/CardView';
import type { OrderStatusAnswer } from '../orderInfo/askOrderStatus';
import {
  isBadOrderStatus,
  isFailOrderStatus,
  isHideOrderStatus,
  isSuccessOrderStatus,
  isUnpaidOrderStatus,
  OrderStatus,
} from '../orderInfo/orderStatus';
import { useOrderQuestions } from '../orderInfo/useOrderQuestions';
import { leadOnFromPayment, openPayment } from '../placing/payment';
import { paymentOf } from '../placing/selectors';
import { lastOrderInfoSelector, whoseOrdersSelector } from '../selectors';
import { removeLastOrderInfo } from '../thunks';
import { OrderStatusRow } from './OrderStatusRow';

/** In ms. */
const INTERVAL = 10_000;
const ANNOUNCEMENT_TIME = 5000;

interface ShownOrder extends OrderStatusAnswer {
  id: string;
  /** When it was placed, by the phone's clock, in ms since the epoch. */
  date: number;
  /** The restaurant has said since that it has the money, which this answer lacks. */
  isOld?: boolean;
}

interface LastOrderStatusProps {
  /** The guest sees the screen. Whenever that changes the restaurant is asked at once. */
  isVisible: boolean;
  navigationService: ApplicationNavigationService;
  style?: StyleProp<ViewStyle>;
}

/** What becomes of the order that was placed last on this phone. Another restaurant may not know it. */
export const LastOrderStatus = (props: LastOrderStatusProps) => (
  <OrderAtRestaurant key={useAppSelector(whoseOrdersSelector)} {...props} />
);

function OrderAtRestaurant({ isVisible, navigationService, style }: LastOrderStatusProps) {
  const dispatch = useAppDispatch();
  const lastOrder = useAppSelector(lastOrderInfoSelector);
  /** Stays when the order has come to its end and is no longer followed. */
  const [shown, setShown] = useState<ShownOrder>();
  const payment = useAppSelector((state) => shown && paymentOf(state, shown.id, shown.Status));
  const isPaid = payment === 'done';
  // The finished order's screen may be the first to hear of it.
  useEffect(() => {
    if (isPaid) setShown((known) => known && { ...known, isOld: isUnpaidOrderStatus(known.Status) });
  }, [isPaid]);
  const config = AppConfigService.getInstance();

  useOrderQuestions(config.hideLastOrderStatus ? undefined : lastOrder?.transaction_id, INTERVAL, {
    ask: (orderId) => dispatch(leadOnFromPayment(orderId)),
    onAnswer: (answer) => {
      const { Number: orderNumber, Status } = answer;
      if (!lastOrder || !orderNumber || !Status) return false;
      const id = lastOrder.transaction_id;
      const isNews = shown?.id === id && shown.Status !== Status && !isOrderInFront(id);
      if (isNews && !config.hideLastOrderStatusChangeAlert) {
        const announce = isBadOrderStatus(Status) ? showErrorMessage : showSuccessMessage;
        announce(announcement(shown, answer), ANNOUNCEMENT_TIME);
      }
      const isHidden = !config.hideFinalStatusOrder && isHideOrderStatus(Status);
      setShown(isHidden ? undefined : { ...answer, id, date: lastOrder.date });

      const isFailed = isFailOrderStatus(Status);
      if (!isFailed && !isSuccessOrderStatus(Status)) return true;
      if (isFailed) Injector.get(AnalyticsService).onRefund(lastOrder);
      dispatch(removeLastOrderInfo(id));
      return false;
    },
    onFailure: (error) => {
      logError('LastOrderStatus component updateOrderStatus error', messageOf(error));
      // A restaurant that answers and says nothing of the order won't do so later either.
      return error instanceof RequestError;
    },
    occasion: isVisible,
  });

  if (!shown || config.hideLastOrderStatus) return null;
  const { cabinet, order } = Theme.dictionary;
  const { Number: orderNumber, Status, StatusTitle } = shown;
  const open = () => {
    if (payment === 'open') navigationService.navigate(RouteNames.PAYMENT_SCREEN);
    else if (payment !== 'done' && payment !== 'none') dispatch(openPayment());
    else navigationService.navigate(RouteNames.ORDER_DETAILS_SCREEN, { orderId: shown.id });
  };
  return (
    <PressSurface hitSlop={0} style={style} onPress={open}>
      <CardView contentStyle={styles.card}>
        <View style={styles.row}>
          <Text numberOfLines={1} style={styles.number}>
            {orderNumber !== '0' && `${cabinet.order} № ${orderNumber}`}
          </Text>
          <Text style={fonts.caption}>{dateLabel(shown.date)}</Text>
        </View>
        <OrderStatusRow status={Status} title={StatusTitle} loading={shown.isOld} />
        {Status === OrderStatus.sendFailed && (
          <Text style={styles.problem}>
            {config.processingErrorMessage || order.lastOrderProcessingErrorMessage}
          </Text>
        )}
      </CardView>
    </PressSurface>
  );
}

/** The finished order's screen says its status itself. */
function isOrderInFront(orderId: string): boolean {
  const route = frontRoute();
  return route?.name === RouteNames.ORDER_COMPLETE && ownField(route.params, 'orderId') === orderId;
}

/** With the number that the guest knows, or with the one that the order has got by now. */
function announcement(
  before: OrderStatusAnswer,
  { Number: next, StatusTitle = '' }: OrderStatusAnswer,
): string {
  const known = [before.Number, next].find((value) => value && value !== '0') ?? '';
  return Theme.dictionary.order.lastOrderStatusChangeMessage
    .replace(known ? '<ORDER_NUMBER>' : '№<ORDER_NUMBER> ', () => known)
    .replace('<STATUS>', () => StatusTitle);
}

/** "05.01.2027 18:30", by the phone's clock. */
function dateLabel(time: number): string {
  const date = new Date(time);
  const parts = [date.getDate(), date.getMonth() + 1, date.getHours(), date.getMinutes()];
  const [day, month, hours, minutes] = parts.map((part) => String(part).padStart(2, '0'));
  return `${day}.${month}.${date.getFullYear()} ${hours}:${minutes}`;
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  card: { gap: sizes.smallPadding, padding: sizes.padding },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: sizes.halfPadding,
  },
  number: { ...fonts.title, flexShrink: 1 },
  problem: { ...fonts.error, fontSize: 14 },
});
