import { StyleSheet, Text } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { isDeliverySelector } from '../../restaurants/selectors';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { isClientStateASAPSelector } from '../orderData/selectors';

/** What the restaurant says to guests who want their delivery at a chosen time. */
export function OrderWarning() {
  const isDelivery = useAppSelector(isDeliverySelector);
  const isAsap = useAppSelector(isClientStateASAPSelector);
  const { deliveryTimeWarning: warning } = AppConfigService.getInstance();
  if (!isDelivery || isAsap || !warning) return null;
  const [text, color] = typeof warning === 'string' ? [warning, fonts.error.color] : warning;
  return /^#[\da-f]{6}$/i.test(color) && <Text style={[styles.text, { color }]}>{text}</Text>;
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  text: { ...fonts.error, marginTop: sizes.padding, marginHorizontal: sizes.padding },
});
