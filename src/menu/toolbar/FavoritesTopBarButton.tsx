import { StyleSheet, View } from 'react-native';
import { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import type { NavigationObject } from '../../navigation/routeParams';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { TOOLBAR_EDGE, TOOLBAR_INSET, ToolbarButton } from '../../ui/buttons/ToolbarButton';
import { favoriteProductsCountSelector } from '../selectors';

export interface FavoritesTopBarButtonProps {
  navigation: NavigationObject;
  showFilter?: boolean;
  onFilterPress?: () => void;
}

/** Opens the favourites; beside it the filters, where the screen has any. */
export function FavoritesTopBarButton({ navigation, showFilter, onFilterPress }: FavoritesTopBarButtonProps) {
  const hasFavorites = useAppSelector((state) => favoriteProductsCountSelector(state) > 0);
  const { favorites, menu } = Theme.dictionary;
  const openFavorites = () =>
    new ApplicationNavigationService(navigation).navigate(RouteNames.FAVORITES_SCREEN);
  return (
    <View style={styles.row}>
      <ToolbarButton
        name={hasFavorites ? 'bookmarks' : 'bookmarks-outline'}
        type="ios"
        label={favorites.label}
        onPress={openFavorites}
      />
      {showFilter && (
        <ToolbarButton
          name="filter"
          type="community"
          label={menu.filterIngredients}
          onPress={onFilterPress}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginRight: TOOLBAR_EDGE - TOOLBAR_INSET,
  },
});
