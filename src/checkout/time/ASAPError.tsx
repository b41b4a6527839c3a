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
import { orderTypes } from '../../store/enums';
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
    const templates = new Map<number | undefined, string>([
      [orderTypes.delivery, warnings.thisDeliveryUnavailable],
      [orderTypes.pickup, warnings.thisPickupUnavailable],
      [orderTypes.hall, warnings.thisInHallUnavailable],
    ]);
    return templates.get(orderType)?.replace('<PLACEHOLDER>', () => `"${order.asSoonAsPossible}"`);
  }
  return new Map<number | undefined, string>([
    [orderTypes.delivery, warnings.unavailableOrderingDelivery],
    [orderTypes.pickup, warnings.unavailableOrderingPickup],
    [orderTypes.hall, warnings.unavailableOrderingInHall],
  ]).get(orderType);
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  text: { ...fonts.error, fontSize: 10, marginBottom: 4, marginHorizontal: sizes.padding },
});
