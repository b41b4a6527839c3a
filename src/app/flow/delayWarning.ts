import { getMinutesFromSeconds } from '../../cart/deliveryTime';
import type { ClientState } from '../../cart/types';
import { Injector } from '../../core/Injector';
import { ViewSettingsService } from '../../restaurants/viewSettings';
import { orderTypes } from '../../store/enums';
import { Theme } from '../../theme/Theme';

/** The last warning of this run, so that a guest doesn't read the same one after each change of the cart. */
let last: { orderType?: number; minutes?: number } = {};

/** What to tell a guest whose order will take longer than usual; nothing when there is no news. */
export function delayWarning({ OrderType, AverageTimeSec, DelayTimeSec }: ClientState): string | undefined {
  const { averageTimeDisplayWarning, averageTimeDisplayWarningThreshold = 0 } =
    Injector.get(ViewSettingsService);
  const delay = getMinutesFromSeconds(DelayTimeSec) ?? 0;
  if (!averageTimeDisplayWarning || delay === 0 || delay < averageTimeDisplayWarningThreshold) return;

  const minutes = (getMinutesFromSeconds(AverageTimeSec) ?? 0) + delay;
  if (OrderType === last.orderType || minutes === last.minutes) return;
  last = { orderType: OrderType, minutes };

  const { longerCooking, longerDelivery } = Theme.dictionary.cart;
  const warning = OrderType === orderTypes.delivery ? longerDelivery : longerCooking;
  return warning.replace('<MINUTES>', () => String(minutes));
}
