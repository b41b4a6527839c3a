import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { log } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { expectSuccess } from '../../core/server/answer';
import { answerInTime } from '../../core/server/answerInTime';
import { cancelOrder } from '../../core/server/calls/order';
import { DiscountAggregatorTimer } from '../../menu/timedDiscounts/DiscountAggregatorTimer';
import { alert } from '../../platform/alert';
import { getSlotLabel } from '../../restaurants/timing/timeLabels';
import { useAppSelector } from '../../store/hooks';
import { diffSelector } from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { RaisedButton } from '../../ui/buttons/RaisedButton';
import { TextButton } from '../../ui/buttons/TextButton';
import { CardView } from '../../ui/widgets/CardView';
import { Icon } from '../../ui/widgets/Icon';
import { askOrderStatus } from '../orderInfo/askOrderStatus';
import { isFailOrderStatus } from '../orderInfo/orderStatus';
import type { CancellableOrder } from './cancellableOrders';

/** In ms, which the server has to give up an order whose time is over. */
const GIVE_UP_TIME = 1000;

interface IncompleteOrderProps {
  order: CancellableOrder;
  /** In hours. */
  gmtOffset: number | undefined;
  updateOrders: () => void;
  onOrderDeleted: () => void;
  showDetails: () => void;
}

/** An order that the guest may still cancel, before the restaurant does. */
export function IncompleteOrder({
  order,
  gmtOffset,
  updateOrders,
  onOrderDeleted,
  showDetails,
}: IncompleteOrderProps) {
  const [isUnfolded, setIsUnfolded] = useState(false);
  const [isCancelling, setIsCancelling] = useState(false);
  const refresh = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(refresh.current), []);

  const cancel = async () => {
    setIsCancelling(true);
    try {
      await answerInTime(cancelOrder(order.ID).then(expectSuccess), onOrderDeleted);
      onOrderDeleted();
    } catch (error) {
      log('orderCancel error', messageOf(error));
      // It may be cancelled all the same.
      const status = await askOrderStatus(order.ID).catch(() => undefined);
      if (isFailOrderStatus(status?.Status)) {
        onOrderDeleted();
        return;
      }
      alert(Theme.dictionary.basic.error, Theme.dictionary.orderCancelation.cancelOrderError);
      setIsCancelling(false);
      updateOrders();
    }
  };

  const texts = Theme.dictionary.orderCancelation;
  const count = texts.count.replace('<PLACEHOLDER>', () => String(order.itemsCount));
  return (
    <CardView contentStyle={styles.card}>
      <PressSurface onPress={() => setIsUnfolded(!isUnfolded)} expanded={isUnfolded} style={styles.head}>
        <Text style={styles.title}>{texts.title}</Text>
        <Icon name={isUnfolded ? 'caret-up' : 'caret-down'} size="small" color={fonts.title.color} />
      </PressSurface>
      <View style={styles.wrappingRow}>
        <Text style={fonts.description}>
          {texts.time.replace('<PLACEHOLDER>', () => timeOf(order.Created, gmtOffset))}
        </Text>
        <TextButton label={count} onPress={showDetails} textStyle={styles.details} />
      </View>
      <IncompleteOrderTimer
        endTime={order.OrderLifeTime * 1000}
        onTimerFinished={() => {
          refresh.current = setTimeout(updateOrders, GIVE_UP_TIME);
        }}
      />
      {isUnfolded && (
        <>
          <Text style={styles.reason}>{texts.reason}</Text>
          <Text style={fonts.description}>{texts.description}</Text>
          <RaisedButton outline label={texts.actionButton} loading={isCancelling} onPress={cancel} />
        </>
      )}
    </CardView>
  );
}

/** In seconds. */
const HOUR = 3600;

/** As the restaurant's clocks showed it. @param seconds since the epoch */
const timeOf = (seconds: number | undefined, gmtOffset: number | undefined): string =>
  seconds === undefined || gmtOffset === undefined ? '?' : getSlotLabel((seconds + gmtOffset * HOUR) * 1000);

interface IncompleteOrderTimerProps {
  /** In ms since the epoch, by the server's clock. */
  endTime: number;
  onTimerFinished: () => void;
}

function IncompleteOrderTimer({ endTime, onTimerFinished }: IncompleteOrderTimerProps) {
  const diff = useAppSelector(diffSelector);
  return (
    <View style={styles.row}>
      <Text style={styles.timerText}>{Theme.dictionary.orderCancelation.autoCancelationTime}</Text>
      <DiscountAggregatorTimer
        discountEnd={endTime / 1000}
        diff={diff}
        onTimerEnd={onTimerFinished}
        backgroundColor="transparent"
        cardColor={uiColors.button}
        cardTextColor={uiColors.onButton}
        style={styles.timer}
      />
    </View>
  );
}

const { fonts, sizes, uiColors } = Theme;

const row = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: sizes.halfPadding,
} as const;

const styles = StyleSheet.create({
  card: { gap: sizes.halfPadding, padding: sizes.padding },
  // Takes presses up to the card's edges.
  head: {
    ...row,
    margin: -sizes.padding,
    marginBottom: -sizes.halfPadding,
    padding: sizes.padding,
    paddingBottom: sizes.halfPadding,
  },
  row,
  wrappingRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: sizes.smallPadding,
  },
  title: { ...fonts.title, flexShrink: 1 },
  details: { fontSize: 14, textDecorationLine: 'underline' },
  timerText: { ...fonts.description, flexShrink: 1 },
  timer: { position: 'relative', padding: 0 },
  reason: { ...fonts.description, fontWeight: '700' },
});
