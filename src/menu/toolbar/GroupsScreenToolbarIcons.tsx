import { StyleSheet, View } from 'react-native';
import { Injector } from '../../core/Injector';
import { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { ViewSettingsService } from '../../theme/viewSettings';
import { Pressable } from '../../ui/buttons/Pressable';
import { Icon } from '../../ui/widgets/Icon';
import { FavoritesTopBarButton, type FavoritesTopBarButtonProps } from './FavoritesTopBarButton';

interface GroupsScreenToolbarIconsProps extends FavoritesTopBarButtonProps {
  /** The category on the screen. */
  groupId?: string;
}

/** What the headers of the menu offer at their right. */
export function GroupsScreenToolbarIcons({ groupId, ...buttons }: GroupsScreenToolbarIconsProps) {
  // The settings come anew with each restaurant, just before its menu.
  const hasSearch = useAppSelector(() => Injector.get(ViewSettingsService).showMenuSearch);
  const openSearch = () =>
    new ApplicationNavigationService(buttons.navigation).push(RouteNames.MENU_SEARCH_SCREEN, { groupId });
  return (
    <View style={styles.row}>
      {hasSearch && (
        <Pressable onPress={openSearch} hitSlop={8} accessibilityLabel={Theme.dictionary.basic.search}>
          <Icon name="search" type="ios" size={20} color={Theme.uiColors.favoritesButton} />
        </Pressable>
      )}
      <FavoritesTopBarButton {...buttons} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 2 * Theme.sizes.halfPadding },
});
