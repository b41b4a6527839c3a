import { orderTypeSelector } from '../../cart/clientState/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import { forOrderType } from '../../store/enums';
import { allowDisableCallbackSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { isOrderForLaterSelector } from '../orderData/selectors';
import { callbackStateSelector } from '../selectors';

/** What happens next with an order that was taken, in the restaurant's words or in ours. */
export function successMessage(state: RootState): string {
  const config = AppConfigService.getInstance();
  const own = forOrderType(orderTypeSelector(state), {
    delivery: config.customOrderDeliverySuccessMessage,
    pickup: config.customOrderSelfServiceSuccessMessage,
    hall: config.customOrderInHallSuccessMessage,
  });
  const configured = own || config.customOrderSuccessMessage;
  if (configured) return configured.trim();
  const { callback, order } = Theme.dictionary;
  const mayDecline = config.enableCallback || allowDisableCallbackSelector(state);
  if (!mayDecline || callbackStateSelector(state) !== false) return callback.willBeSoon;
  return isOrderForLaterSelector(state) ? order.success : order.alreadyBegun;
}
