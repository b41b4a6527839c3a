import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { orderTypeSelector } from '../../cart/clientState/selectors';
import { v2isTerminalSelectedSelector } from '../../restaurants/selectors';
import {
  v2IsTimeSelectedSelector,
  v2isCanOrderNowSelector,
  v2isTerminalAsapEnabledSelector,
  v2isTerminalOrderTimeEnabledSelector,
} from '../../restaurants/timing/selectors';
import { forOrderType } from '../../store/enums';
import { useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';

interface ASAPErrorProps {
  /** Keeps silent when the order can go out for the chosen time. */
  hideIfTimeSelected?: boolean;
  style?: StyleProp<TextStyle>;
}

/** Why the order can't be had as soon as possible. */
export const ASAPError = memo(function ASAPError({ hideIfTimeSelected, style }: ASAPErrorProps) {
  const hasTerminal = useAppSelector(v2isTerminalSelectedSelector);
  const isTimeSelected = useAppSelector(v2IsTimeSelectedSelector);
  const text = useAppSelector(reasonSelector);
  if (!hasTerminal || (hideIfTimeSelected && isTimeSelected) || !text) return null;
  return <Text style={[styles.text, style]}>{text}</Text>;
});

function reasonSelector(state: RootState): string | undefined {
  const { order, warnings } = Theme.dictionary;
  const isTimeOffered = v2isTerminalOrderTimeEnabledSelector(state);
  if (v2isTerminalAsapEnabledSelector(state)) {
    if (v2isCanOrderNowSelector(state)) return undefined;
    return warnings.currentlyClosed + (isTimeOffered ? warnings.currentlyClosedButYouCan : '');
  }
  const orderType = orderTypeSelector(state);
  if (isTimeOffered) {
    const template = forOrderType(orderType, {
      delivery: warnings.thisDeliveryUnavailable,
      pickup: warnings.thisPickupUnavailable,
      hall: warnings.thisInHallUnavailable,
    });
    return template?.replace('<PLACEHOLDER>', () => `"${order.asSoonAsPossible}"`);
  }
  return forOrderType(orderType, {
    delivery: warnings.unavailableOrderingDelivery,
    pickup: warnings.unavailableOrderingPickup,
    hall: warnings.unavailableOrderingInHall,
  });
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  text: { ...fonts.error, fontSize: 10, marginBottom: 4, marginHorizontal: sizes.padding },
});
