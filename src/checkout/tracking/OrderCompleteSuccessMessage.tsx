import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { orderTypeSelector } from '../../cart/clientState/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import { orderTypes } from '../../store/enums';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { clientStateDeliveryTimeSelector } from '../orderData/selectors';
import { callbackStateSelector } from '../selectors';

/** What happens next, in the restaurant's words or in ours. */
export function OrderCompleteSuccessMessage() {
  const orderType = useAppSelector(orderTypeSelector);
  const callbackState = useAppSelector(callbackStateSelector);
  const isForLater = (useAppSelector(clientStateDeliveryTimeSelector) ?? 0) > 0;
  // All of them become those of the next order while the guest still looks at this one.
  const [message] = useState(() => successMessage(orderType, callbackState, isForLater));
  return message ? <Text style={styles.message}>{message}</Text> : null;
}

function successMessage(
  orderType: number | undefined,
  callbackState: boolean | null,
  isForLater: boolean,
): string {
  const config = AppConfigService.getInstance();
  const own = new Map<number | undefined, string | false | undefined>([
    [orderTypes.delivery, config.customOrderDeliverySuccessMessage],
    [orderTypes.pickup, config.customOrderSelfServiceSuccessMessage],
    [orderTypes.hall, config.customOrderInHallSuccessMessage],
  ]);
  const configured = own.get(orderType) || config.customOrderSuccessMessage;
  if (configured) return configured.trim();
  const { callback, order } = Theme.dictionary;
  if (!config.enableCallback || callbackState !== false) return callback.willBeSoon;
  return isForLater ? order.success : order.alreadyBegun;
}

const { fonts } = Theme;

const styles = StyleSheet.create({
  message: { ...fonts.caption, fontSize: 14, fontWeight: '700', color: fonts.title.color },
});
