import { StyleSheet, Text } from 'react-native';
import { orderTypeSelector } from '../../cart/clientState/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import { forOrderType } from '../../store/enums';
import { useAppSelector } from '../../store/hooks';
import { allowDisableCallbackSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { isOrderForLaterSelector } from '../orderData/selectors';
import { stateOfOrder } from '../placing/selectors';
import { callbackStateSelector } from '../selectors';

/** What happens next, in the restaurant's words or in ours. */
export function OrderCompleteSuccessMessage() {
  const message = useAppSelector((state) => successMessage(stateOfOrder(state)));
  return message ? <Text style={styles.message}>{message}</Text> : null;
}

function successMessage(state: RootState): string {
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

const { fonts } = Theme;

const styles = StyleSheet.create({
  message: { ...fonts.caption, fontSize: 14, fontWeight: '700', color: fonts.title.color },
});
