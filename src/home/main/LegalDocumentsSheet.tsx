import { StyleSheet, View } from 'react-native';
import { docsUrls } from '../../core/server/calls/restaurants';
import { getCurrentRestaurantDomain } from '../../core/server/request';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import { Theme } from '../../theme/Theme';
import { ModalBottomSheet } from '../../ui/sheets/ModalBottomSheet';
import { MenuItem } from '../../ui/widgets/MenuItem';
import { MenuIcon } from './MenuIcon';

interface LegalDocumentsSheetProps {
  isVisible: boolean;
  closeModal: () => void;
  navigationService: ApplicationNavigationService;
}

/** The pages of the restaurant's site that say what both sides are bound to. */
export function LegalDocumentsSheet({ isVisible, closeModal, navigationService }: LegalDocumentsSheetProps) {
  const { dataPolicy, privacy, rules } = Theme.dictionary.otherTabScreen;
  const icons = Theme.icons.main;
  const documents = [
    { text: rules, icon: icons.rules, route: RouteNames.PAYMENT_INFO_SCREEN, path: docsUrls.rules },
    { text: privacy, icon: icons.privacy, route: RouteNames.PRIVACY_SCREEN, path: docsUrls.privacy },
    {
      text: [dataPolicy, dataPolicy],
      icon: icons.privacy,
      route: RouteNames.DATA_POLICY_SCREEN,
      path: docsUrls.data,
    },
  ] as const;
  return (
    <ModalBottomSheet isVisible={isVisible} closeModal={closeModal} showCloseButton>
      <View style={styles.rows}>
        {documents.map(({ icon, path, route, text: [label, description] }) => (
          <MenuItem
            key={path}
            label={label}
            description={description}
            leftIcon={<MenuIcon source={icon} />}
            onPress={() => {
              closeModal();
              navigationService.navigate(route, {
                link: getCurrentRestaurantDomain() + path,
                appColors: true,
              });
            }}
          />
        ))}
      </View>
    </ModalBottomSheet>
  );
}

const styles = StyleSheet.create({
  // Below the sheet's button.
  rows: { marginTop: 2 * Theme.sizes.padding },
});
