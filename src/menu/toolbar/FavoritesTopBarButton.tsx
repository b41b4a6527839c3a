import { Platform, StyleSheet, View } from 'react-native';
import { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import type { NavigationObject } from '../../navigation/routeParams';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { Pressable } from '../../ui/buttons/Pressable';
import { Icon } from '../../ui/widgets/Icon';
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
      <Pressable onPress={openFavorites} hitSlop={8} accessibilityLabel={favorites.label}>
        <Icon name={hasFavorites ? 'bookmarks' : 'bookmarks-outline'} type="ios" size={20} color={color} />
      </Pressable>
      {showFilter && (
        <Pressable onPress={onFilterPress} hitSlop={4} accessibilityLabel={menu.filterIngredients}>
          <Icon name="filter" type="community" size={20} color={color} />
        </Pressable>
      )}
    </View>
  );
}

const color = Theme.uiColors.favoritesButton;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.sizes.halfPadding,
    // Phones keep the distance to the edge by themselves.
    marginRight: Platform.OS === 'web' ? Theme.sizes.padding : 0,
  },
});
