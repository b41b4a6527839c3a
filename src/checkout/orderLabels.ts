import { fromMillisInZone } from '../core/zoneTime';
import { getSlotEnd, offeredRanges } from '../restaurants/timing/slotSettings';
import { getDayLabel, getSlotLabel } from '../restaurants/timing/timeLabels';
import type { MinutesSettings } from '../restaurants/timing/types';
import { forOrderType } from '../store/enums';
import { Theme } from '../theme/Theme';

const HOUR = 3_600_000;

export function getOrderTypeString(orderType: number | undefined): string {
  const { delivery, pickup, inHall: hall } = Theme.dictionary.basic;
  return forOrderType(orderType, { delivery, pickup, hall }) ?? '';
}

/** The caption over the place that the order goes to. */
export function getOrderTypeAddressString(orderType: number | undefined): string {
  const { deliveryAddress, pickupAddressAlt, inHallAddressAlt } = Theme.dictionary.address;
  const captions = { delivery: deliveryAddress, pickup: pickupAddressAlt, hall: inHallAddressAlt };
  return forOrderType(orderType, captions) ?? '';
}

/**
 * "Сегодня к 18:30 - 18:40": the slot that the guest has picked, as it was offered to him. A terminal that offers
 * ranges of minutes has its range named alone.
 * @param seconds since the epoch
 * @param gmt the restaurant's offset from UTC, in hours. Without it the phone's own clocks have to do.
 * @param now the present in ms, by the server's clock where it is known
 */
export function getOrderTimeString(
  seconds: number,
  gmt: number | undefined,
  minutesSettings?: MinutesSettings,
  now = Date.now(),
): string {
  const begin = seconds * 1000;
  const offset = gmt ?? -new Date(begin).getTimezoneOffset() / 60;
  const inZone = (time: number) => fromMillisInZone(time, offset);
  const ranges = offeredRanges(minutesSettings);
  const end = getSlotEnd(begin, offset, ranges);
  const day = getDayLabel(inZone(begin), inZone(now));
  const ahead = offset * HOUR;
  const slot = getSlotLabel(begin + ahead, end === undefined ? undefined : end + ahead);
  const isRange = ranges !== undefined && end !== undefined;
  return `${day} ${isRange ? slot : Theme.dictionary.order.byTime.replace('<TIME>', () => slot)}`;
}
