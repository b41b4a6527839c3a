import { orderTypeSelector } from '../../cart/clientState/selectors';
import { serverNow } from '../../core/zoneTime';
import { v2isTerminalSelectedSelector } from '../../restaurants/selectors';
import { v2terminalScheduleSelector } from '../../restaurants/timing/selectors';
import { orderTypes } from '../../store/enums';
import { diffSelector, restaurantGmtOffsetSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { getOrderTimeString } from '../orderLabels';
import { clientStateDeliveryTimeSelector, isClientStateASAPSelector } from './selectors';

/** The chosen time in words; nothing while none is chosen, or while it isn't known how the point offers its times. */
function clientStateDeliveryTimeFormattedSelector(state: RootState): string | undefined {
  const seconds = clientStateDeliveryTimeSelector(state) ?? 0;
  const schedule = v2terminalScheduleSelector(state);
  if (seconds <= 0 || !schedule) return undefined;
  const now = serverNow(diffSelector(state));
  return getOrderTimeString(seconds, restaurantGmtOffsetSelector(state), schedule.minutesSettings, now);
}

/** What the row says that leads to the order's time. Null when the point takes no orders at present. */
export function deliveryTimeStringSelector(state: RootState): string | null | undefined {
  const { order } = Theme.dictionary;
  if (!v2isTerminalSelectedSelector(state)) {
    const orderType = orderTypeSelector(state);
    if (orderType === orderTypes.delivery) return order.whenDeliver;
    if (orderType === orderTypes.pickup || orderType === orderTypes.hall) return order.whenCook;
  }
  const schedule = v2terminalScheduleSelector(state);
  if (!schedule) return '...';
  if (isClientStateASAPSelector(state) && schedule.asSoonAsPosibleEnabled) {
    if (schedule.canOrderNow) return order.asSoonAsPossible;
    if (!schedule.deliveryToTimeEnabled) return null;
  }
  if (clientStateDeliveryTimeSelector(state) === 0) return order.atTheTime;
  return clientStateDeliveryTimeFormattedSelector(state);
}
