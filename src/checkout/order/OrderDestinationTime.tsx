import { StyleSheet, Text } from 'react-native';
import { orderTypeSelector } from '../../cart/clientState/selectors';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import {
  deliveryAddressTypeErrorSelector,
  v2orderDestinationStringSelector,
} from '../../restaurants/selectors';
import { orderTypes } from '../../store/enums';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Divider } from '../../ui/forms/Divider';
import { CardView } from '../../ui/widgets/CardView';
import { Icon } from '../../ui/widgets/Icon';
import { DeliveryPrice } from './DeliveryPrice';
import { ForwardIcon } from './ForwardIcon';
import { InHallTableSelector } from './InHallTableSelector';
import { OrderTimeSelectButton } from './OrderTimeSelectButton';
import { rowStyles } from './rowStyles';

interface OrderDestinationTimeProps {
  navigationService: Pick<ApplicationNavigationService, 'navigate'>;
  clarifyAddress: () => void;
}

/** Where and when the order goes, and what its delivery costs. Each row leads to its choice. */
export function OrderDestinationTime({ navigationService, clarifyAddress }: OrderDestinationTimeProps) {
  const { title, placeholder } = useAppSelector(v2orderDestinationStringSelector);
  const isKindMissing = useAppSelector(deliveryAddressTypeErrorSelector);
  const isInHall = useAppSelector(orderTypeSelector) === orderTypes.hall;
  const { address, basic } = Theme.dictionary;
  return (
    <CardView rootStyle={styles.card}>
      <PressSurface
        onPress={() => navigationService.navigate(RouteNames.ORDER_DESTINATION_SCREEN)}
        hitSlop={0}
        style={rowStyles.row}
      >
        <Text style={rowStyles.text}>{title || placeholder}</Text>
        <ForwardIcon />
      </PressSurface>
      {isKindMissing && (
        <PressSurface onPress={clarifyAddress} hitSlop={0} style={rowStyles.row}>
          <Icon name="alert-circle-outline" size={18} color={colors.error} />
          <Text style={[rowStyles.text, styles.clarify]}>{address.clarifyAddress}</Text>
          <Text style={styles.detailed}>{basic.detailed}</Text>
        </PressSurface>
      )}
      <Divider />
      {isInHall && <InHallTableSelector />}
      <OrderTimeSelectButton navigationService={navigationService} />
      <DeliveryPrice />
    </CardView>
  );
}

const { colors, fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  card: { marginHorizontal: sizes.padding },
  clarify: { fontSize: fonts.caption.fontSize, color: colors.error },
  detailed: { ...fonts.caption, color: uiColors.button, fontWeight: '500' },
});
