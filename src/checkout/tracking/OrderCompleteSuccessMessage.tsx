import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { orderTypeSelector } from '../../cart/clientState/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import { orderTypes } from '../../store/enums';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { callbackStateSelector } from '../selectors';

/** What happens next, in the restaurant's words or in ours. */
export function OrderCompleteSuccessMessage() {
  const orderType = useAppSelector(orderTypeSelector);
  const callbackState = useAppSelector(callbackStateSelector);
  // Both become those of the next order while the guest still looks at this one.
  const [message] = useState(() => successMessage(orderType, callbackState));
  return message ? <Text style={styles.message}>{message}</Text> : null;
}

function successMessage(orderType: number | undefined, callbackState: boolean | null): string {
  const config = AppConfigService.getInstance();
  const own = new Map<number | undefined, string | false | undefined>([
    [orderTypes.delivery, config.customOrderDeliverySuccessMessage],
    [orderTypes.pickup, config.customOrderSelfServiceSuccessMessage],
    [orderTypes.hall, config.customOrderInHallSuccessMessage],
  ]);
  const configured = own.get(orderType) || config.customOrderSuccessMessage;
  if (configured) return configured.trim();
  const { callback, order } = Theme.dictionary;
  return config.enableCallback && callbackState === false ? order.alreadyBegun : callback.willBeSoon;
}

const { fonts } = Theme;

const styles = StyleSheet.create({
  message: { ...fonts.caption, fontSize: 14, fontWeight: '700', color: fonts.title.color },
});
