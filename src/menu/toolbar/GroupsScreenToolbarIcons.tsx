import { StyleSheet, View } from 'react-native';
import { Injector } from '../../core/Injector';
import { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import { ViewSettingsService } from '../../restaurants/viewSettings';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { ToolbarButton } from '../../ui/buttons/ToolbarButton';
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
        <ToolbarButton name="search" type="ios" label={Theme.dictionary.basic.search} onPress={openSearch} />
      )}
      <FavoritesTopBarButton {...buttons} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
});
