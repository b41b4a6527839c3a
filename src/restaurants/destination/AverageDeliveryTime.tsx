import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import {
  averageDeliveryTimeSelector,
  getAverageTimeDelayWarningSelector,
  orderTypeSelector,
} from '../../cart/clientState/selectors';
import { stateOfOrder } from '../../checkout/placing/selectors';
import { orderTypes } from '../../store/enums';
import { useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { Icon } from '../../ui/widgets/Icon';

/** Where the time stands. */
export enum ScreensForAverageDelivery {
  inOrderScreen,
  inOrderComplete,
  inMapScreen,
  inDeliveryAddressesScreen,
  inPickupAddressesScreen,
  inMainScreen,
  inTimeSelect,
}

interface AverageDeliveryTimeV2Props {
  screen?: ScreensForAverageDelivery;
  styles?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** How long the restaurant usually takes now, and an excuse when that is longer than it should be. */
export function AverageDeliveryTimeV2({ screen, styles: style, textStyle }: AverageDeliveryTimeV2Props) {
  const isOnMap = screen === ScreensForAverageDelivery.inMapScreen;
  const isComplete = screen === ScreensForAverageDelivery.inOrderComplete;
  const shown = (state: RootState) => (isComplete ? stateOfOrder(state) : state);
  const minutes = useAppSelector((state) => averageDeliveryTimeSelector(shown(state)));
  const warning = useAppSelector((state) => getAverageTimeDelayWarningSelector(shown(state)));
  const orderType = useAppSelector(orderTypeSelector);
  if (!minutes) return null;

  const hasClock = isOnMap || isComplete || screen === ScreensForAverageDelivery.inTimeSelect;

  const { averageDeliveryTime, averagePickupTime } = Theme.dictionary.order;
  const isDelivery = orderType === orderTypes.delivery && !isComplete;
  const [label, template] = isDelivery ? averageDeliveryTime : averagePickupTime;
  const value = template.replace('<TIME>', () => String(minutes)).replace('~', warning ? '≈' : '~');

  return (
    <View style={[hasClock && styles.row, isOnMap && styles.card, style]}>
      {hasClock && (
        <Icon name="clock" type="community" size={22} color={colors.accent} style={styles.clock} />
      )}
      <View style={hasClock && styles.textBesideClock}>
        <Text style={[fonts.caption, (isOnMap || isComplete) && styles.onCard, textStyle]}>
          {`${label} `}
          <Text style={[styles.value, warning ? styles.late : null]}>{value}</Text>
        </Text>
        {warning && <Text style={styles.warning}>{warning}</Text>}
      </View>
    </View>
  );
}

const { colors, fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  card: {
    position: 'absolute',
    bottom: 100,
    left: sizes.padding,
    right: sizes.padding,
    padding: sizes.padding / 2,
    borderRadius: radius.card,
    backgroundColor: uiColors.card,
    ...Theme.shadow,
  },
  clock: { marginRight: 10 },
  textBesideClock: { flexShrink: 1 },
  onCard: { color: uiColors.onCard },
  value: { fontWeight: '500' },
  late: { color: colors.error },
  warning: { ...fonts.caption, fontSize: 10, color: colors.error, marginTop: 4 },
});
