import { fromMillisInZone } from '../core/zoneTime';
import {
  getDayLabel,
  getTimeLabel,
  getTimeRangeFor,
  timeRangeInterval,
} from '../restaurants/timing/timeLabels';
import { type MinutesSettings, MinutesSettingType } from '../restaurants/timing/types';
import { orderTypes } from '../store/enums';
import { Theme } from '../theme/Theme';

export function getOrderTypeString(orderType: number | undefined): string {
  const { basic } = Theme.dictionary;
  if (orderType === orderTypes.delivery) return basic.delivery;
  if (orderType === orderTypes.pickup) return basic.pickup;
  if (orderType === orderTypes.hall) return basic.inHall;
  return '';
}

/** The caption over the place that the order goes to. */
export function getOrderTypeAddressString(orderType: number | undefined): string {
  const { address } = Theme.dictionary;
  if (orderType === orderTypes.delivery) return address.deliveryAddress;
  if (orderType === orderTypes.pickup) return address.pickupAddressAlt;
  if (orderType === orderTypes.hall) return address.inHallAddressAlt;
  return '';
}

/**
 * "Сегодня к 18:30 - 18:40". A terminal that offers ranges of minutes has its range named instead.
 * @param seconds since the epoch
 * @param gmt the restaurant's offset from UTC, in hours
 */
export function getOrderTimeString(
  seconds: number,
  gmt: number | undefined,
  minutesSettings?: MinutesSettings,
): string {
  const start = fromMillisInZone(seconds * 1000, gmt);
  const day = getDayLabel(start, fromMillisInZone(Date.now(), gmt));
  if (minutesSettings?.type === MinutesSettingType.Range && minutesSettings.ranges) {
    return `${day} ${getTimeRangeFor(start, minutesSettings.ranges)}`;
  }
  const end = fromMillisInZone((seconds + timeRangeInterval() * 60) * 1000, gmt);
  return `${day} к ${getTimeLabel(start)} - ${getTimeLabel(end)}`;
}
