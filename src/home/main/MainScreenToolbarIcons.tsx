import { StyleSheet, View } from 'react-native';
import { QRButton } from '../../cabinet/qr/QRButton';
import { zuvaDuzozaEnabledSelector } from '../../cabinet/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import type { NavigationObject } from '../../navigation/routeParams';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { TOOLBAR_EDGE, TOOLBAR_INSET } from '../../ui/buttons/ToolbarButton';
import { NotificationTopBarButton } from '../notifications/NotificationTopBarButton';

/** What the header of the start page offers at its right. */
export function MainScreenToolbarIcons({ navigation }: { navigation: NavigationObject }) {
  const isCodeOffered = useAppSelector(zuvaDuzozaEnabledSelector);
  const { hideZUVADuzozaQRCode } = AppConfigService.getInstance();
  const openCabinetTab = () =>
    new ApplicationNavigationService(navigation).navigate(RouteNames.CABINET_STACK);
  return (
    <View style={styles.row}>
      {isCodeOffered && !hideZUVADuzozaQRCode && (
        <QRButton color={codeColor} openCabinetTab={openCabinetTab} style={styles.code} />
      )}
      <NotificationTopBarButton navigation={navigation} />
    </View>
  );
}

const { button, card, header, onHeader } = Theme.uiColors;
const codeColor = header === card ? button : onHeader;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginRight: TOOLBAR_EDGE - TOOLBAR_INSET },
  code: { margin: TOOLBAR_INSET },
});
