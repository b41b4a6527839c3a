import { useEffect, useState } from 'react';
import { log } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { answerOf } from '../../core/server/answer';
import { answerInTime } from '../../core/server/answerInTime';
import { getLimitOrderPeriod } from '../../core/server/calls/restaurants';
import { serverNow } from '../../core/zoneTime';
import { orderScheduleState, readLimitOrderPeriod } from '../../restaurants/timing/limitOrderPeriod';
import type { MinutesSettings } from '../../restaurants/timing/types';
import { useAppSelector } from '../../store/hooks';
import { diffSelector, restaurantGmtOffsetSelector } from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import { InfoRow } from '../../ui/widgets/InfoRow';
import { getOrderTimeString, getOrderTypeString } from '../orderLabels';
import type { OrderInformation } from './orderInformation';

interface OrderTimeRowProps extends Pick<OrderInformation, 'orderType' | 'terminalId'> {
  deliveryTime: NonNullable<OrderInformation['deliveryTime']>;
}

/** When the guest gets his order. A chosen time is worded as his point offered it. */
export function OrderTimeRow({ deliveryTime, orderType, terminalId }: OrderTimeRowProps) {
  const { rightNow, time } = deliveryTime;
  const gmt = useAppSelector(restaurantGmtOffsetSelector);
  const diff = useAppSelector(diffSelector);
  /** Null where the point doesn't say. */
  const [minutes, setMinutes] = useState<MinutesSettings | null>();
  useEffect(() => {
    if (rightNow) return;
    let isGone = false;
    readMinutes(terminalId, orderType).then((settings) => !isGone && setMinutes(settings ?? null));
    return () => {
      isGone = true;
    };
  }, [rightNow, terminalId, orderType]);

  return (
    <InfoRow
      title={getOrderTypeString(orderType)}
      loading={!rightNow && minutes === undefined}
      value={
        rightNow
          ? Theme.dictionary.order.asSoonAsPossible
          : getOrderTimeString(time, gmt, minutes ?? undefined, serverNow(diff))
      }
    />
  );
}

async function readMinutes(terminalId: string, orderType = 0): Promise<MinutesSettings | undefined> {
  try {
    const limits = readLimitOrderPeriod(
      answerOf(await answerInTime(getLimitOrderPeriod(terminalId, orderType))),
    );
    return orderScheduleState(limits).minutesSettings;
  } catch (error) {
    log('orderInfo getLimitOrderPeriod error', messageOf(error));
  }
}
