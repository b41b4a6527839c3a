import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { connect } from 'react-redux';
import { alert } from '../../platform/alert';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { TOOLBAR_EDGE } from '../../ui/buttons/ToolbarButton';
import { Icon } from '../../ui/widgets/Icon';
import { BaseMenuScreen } from '../BaseMenuScreen';
import {
  MenuController,
  type MenuControllerProps,
  mapDispatchToProps,
  mapStateToProps,
} from '../MenuController';
import { FavoritesList } from './FavoritesList';

class Favorites extends BaseMenuScreen<MenuControllerProps, unknown, MenuController> {
  constructor(props: MenuControllerProps) {
    super(props, MenuController);
  }

  override screenDidMount(): void {
    if (this.props.favoriteProductsLength > 0) this.offerReset(true);
  }

  override screenDidUpdate(previous: Readonly<MenuControllerProps>): void {
    const { cartHash, favoriteProductsLength: count, navigation } = this.props;
    if (count > 0 !== previous.favoriteProductsLength > 0) this.offerReset(count > 0);
    if (cartHash !== previous.cartHash && navigation?.isFocused()) this.props.getFavoritesDiscount();
  }

  override screenDidAppear(): void {
    this.props.getFavoritesDiscount();
  }

  private offerReset(isOffered: boolean): void {
    this._navigationService.setScreenOptions({
      headerRight: isOffered ? () => <ResetButton onPress={this.askForReset} /> : undefined,
    });
  }

  private readonly askForReset = (): void => {
    const { basic, favorites } = Theme.dictionary;
    alert(favorites.resetConfirm, favorites.resetPrompt, [
      { text: basic.clear, style: 'destructive', onPress: () => this.props.resetFavorites() },
      { text: basic.cancel, style: 'cancel' },
    ]);
  };

  override renderScreen(): ReactNode {
    return (
      <SafeAreaView style={styles.screen}>
        <FavoritesList onProductPress={this.getController().onProductPress} onBuyPress={this.onBuyPress} />
      </SafeAreaView>
    );
  }
}

/** What the guest has marked for later. */
export const FavoritesScreen = connect(mapStateToProps, mapDispatchToProps)(Favorites);

const ResetButton = ({ onPress }: { onPress: () => void }) => (
  <PressSurface
    onPress={onPress}
    accessibilityLabel={Theme.dictionary.favorites.resetConfirm}
    style={styles.reset}
  >
    <Icon name="delete-circle-outline" type="community" size="large" color={Theme.colors.onBackground} />
  </PressSurface>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  reset: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: TOOLBAR_EDGE,
  },
});
