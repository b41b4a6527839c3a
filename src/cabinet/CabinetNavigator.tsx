import { StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../core/AppConfigService';
import { showPointProductsButtonSelector } from '../menu/selectors';
import type { ApplicationNavigationService } from '../navigation/ApplicationNavigationService';
import { RouteNames } from '../navigation/routeNames';
import { alert } from '../platform/alert';
import { enabledOrderTypesSelector } from '../restaurants/selectors';
import { orderTypes } from '../store/enums';
import { useAppSelector } from '../store/hooks';
import { Theme } from '../theme/Theme';
import { PressSurface } from '../ui/buttons/PressSurface';
import { Icon, type IconProps } from '../ui/widgets/Icon';
import { ownInk } from './ownInk';
import { QRButton } from './qr/QRButton';
import { zuvaDuzozaEnabledSelector } from './selectors';

interface CabinetNavigatorProps {
  navigationService: ApplicationNavigationService;
}

/** The ways to the cabinet's other screens. */
export function CabinetNavigator({ navigationService }: CabinetNavigatorProps) {
  const hasPointProducts = useAppSelector(showPointProductsButtonSelector);
  const isDeliveryOffered = useAppSelector(enabledOrderTypesSelector)[orderTypes.delivery];
  const isCodeOffered = useAppSelector(zuvaDuzozaEnabledSelector);
  const { hideZUVADuzozaQRCode } = AppConfigService.getInstance();
  const { basic, cabinetNav, warnings } = Theme.dictionary;
  const { navigate } = navigationService;
  const openAddresses = () => {
    if (isDeliveryOffered) navigate(RouteNames.CABINET_ADDRESS_LIST_SCREEN);
    else alert(basic.alert, warnings.unavailableOrderingDelivery);
  };
  return (
    <>
      <View style={styles.row}>
        {hasPointProducts && (
          <NavigatorButton
            label={cabinetNav.pointMenuLabel}
            name="fast-food-outline"
            onPress={() => navigate(RouteNames.CABINET_POINTS_MENU)}
          />
        )}
        <NavigatorButton
          label={cabinetNav.ordersLabel}
          name="history"
          type="material"
          onPress={() => navigate(RouteNames.ORDER_HISTORY_SCREEN)}
        />
        <NavigatorButton label={cabinetNav.addressesLabel} name="location-outline" onPress={openAddresses} />
      </View>
      {isCodeOffered && !hideZUVADuzozaQRCode && <QRButton cabinet />}
    </>
  );
}

interface NavigatorButtonProps extends Pick<IconProps, 'name' | 'type'> {
  label: string;
  onPress: () => void;
}

function NavigatorButton({ label, onPress, ...icon }: NavigatorButtonProps) {
  const ink = ownInk();
  return (
    <PressSurface onPress={onPress} hitSlop={0} style={styles.button}>
      <Icon {...icon} size={24} color={String(ink?.color ?? fonts.caption.color)} />
      <Text style={[styles.label, ink]}>{label}</Text>
    </PressSurface>
  );
}

const { colors, fonts, radius, sizes } = Theme;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignSelf: 'center',
    gap: sizes.halfPadding,
    width: '100%',
    maxWidth: 400,
  },
  button: {
    flex: 1,
    alignItems: 'center',
    gap: sizes.smallPadding,
    paddingVertical: sizes.padding,
    paddingHorizontal: sizes.smallPadding,
    borderWidth: 1,
    borderColor: colors.onBackground10,
    borderRadius: radius.card,
  },
  label: { ...fonts.caption, textAlign: 'center' },
});
