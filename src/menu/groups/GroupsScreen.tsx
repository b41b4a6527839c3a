import type { ReactNode } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { connect } from 'react-redux';
import { RouteNames } from '../../navigation/routeNames';
import { RefreshControl } from '../../platform/refreshControl';
import { scrollsToTop } from '../../platform/scrollsToTop';
import { TerminalSelector } from '../../restaurants/destination/TerminalSelector';
import { RestaurantContent } from '../../restaurants/RestaurantContent';
import { setCurrentMenuGroupId } from '../../store/application/actions';
import { isPadSelector, restaurantInfoSelector, restaurantStageSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { LegacyTheme } from '../../theme/LegacyTheme';
import { Theme } from '../../theme/Theme';
import type { ScreenActions } from '../../ui/screens/ApplicationScreen';
import { ErrorScreen } from '../../ui/widgets/ErrorScreen';
import { ListItem } from '../../ui/widgets/ListItem';
import { BaseMenuScreen, type MenuScreenProps, menuScreenInputs } from '../BaseMenuScreen';
import { ReloadCover } from '../ReloadCover';
import { categoriesSelector } from '../selectors';
import { updateNomenclature } from '../thunks';
import type { MenuCategory } from '../types';
import { GroupItem } from './GroupItem';
import { calcGroupItemWidth } from './groupItemWidth';

const inputs = (state: RootState) => ({
  ...menuScreenInputs(state),
  categories: categoriesSelector(state),
  isLoaded: restaurantStageSelector(state) === 'ready',
  dataRefreshing: state.data.dataRefreshing,
  screen: state.deviceInfo.screen,
  isPad: isPadSelector(state),
  restaurantTitle: restaurantInfoSelector(state).Title,
});

const actions = {
  updateNomenclature,
  setCurrentMenuGroupId,
};

type Props = MenuScreenProps & ReturnType<typeof inputs> & ScreenActions<typeof actions>;

class Groups extends BaseMenuScreen<Props> {
  /** A link may show the menu above the tabs, where back and the categories belong to what lies below. */
  private readonly isTab = this._navigationService.getRouteName() === RouteNames.GROUPS_SCREEN;
  override isCloseAppBackPress = this.isTab;
  override showGiftsIndicator = true;

  override screenDidMount(): void {
    this.showCity();
  }

  /** Some restaurants have their name behind the menu's. As the first tab the menu has it in any case. */
  private showCity(): void {
    const { cityInHeader, useMenuFirst } = this.getAppConfig();
    if (!this.isTab || !cityInHeader || useMenuFirst) return;
    const title = [Theme.dictionary.menu.label, this.props.restaurantTitle].filter(Boolean).join(' ');
    this._navigationService.setScreenOptions({ title });
  }

  override screenDidAppear(): void {
    this.props.setCurrentMenuGroupId(null);
    this.getAnalyticsService().onScreenOpened(Theme.dictionary.menu.label);
  }

  override screenDidUpdate(previous: Readonly<Props>): void {
    const { categories, dataRefreshing, restaurantTitle } = this.props;
    if (restaurantTitle !== previous.restaurantTitle) this.showCity();
    // A menu that has arrived brings a new list in any case.
    const hasFailed = previous.dataRefreshing && !dataRefreshing && previous.categories === categories;
    if (hasFailed) showErrorMessage(Theme.dictionary.warnings.networkRequestError);
  }

  onGroupPress(group: MenuCategory): void {
    const { ID: id, Name: headerTitle } = group;
    this.props.setCurrentMenuGroupId(id);
    if (!group.GroupIsConstructor || group.ConstructorCards) {
      this._navigationService.navigate(this.isTab ? RouteNames.GROUP_SCREEN : 'GroupAboveTabs', {
        id,
        headerTitle,
      });
    } else if (!this.purchase.checkShowAddressSelectBeforeProductAdded()) {
      this.openConstructor(group.Constructors[0], id, headerTitle);
    }
  }

  private readonly groups = (): readonly MenuCategory[] =>
    this.props.categories.filter(({ Active }) => Active !== false);

  private readonly onTilePress = (index: number): void => {
    const group = this.groups()[index];
    if (group) this.onGroupPress(group);
  };

  override renderScreen(): ReactNode {
    const { dataRefreshing, isPad, screen, updateNomenclature: refresh } = this.props;
    const { groupItemType } = this.getAppConfig();
    const { groupItemRatio, padGroupItemRatio } = LegacyTheme.sizes;
    const itemsPerRow = isPad || groupItemType > 1 ? 2 : 1;
    // Phones keep the height of their tiles when they are turned.
    const itemWidth = calcGroupItemWidth(
      isPad ? screen.width : Math.min(screen.width, screen.height),
      itemsPerRow,
    );

    return (
      <RestaurantContent>
        <FlatList
          key={itemsPerRow}
          numColumns={itemsPerRow}
          data={this.groups()}
          keyExtractor={({ ID }) => ID}
          renderItem={({ item: group, index }) => (
            <ListItem index={index} size={groupItemType === 1 ? 1 : 0.5}>
              <GroupItem
                index={index}
                version={groupItemType}
                isPad={isPad}
                itemWidth={itemWidth}
                heightRatio={isPad ? padGroupItemRatio : groupItemRatio}
                image={group.Img.Path}
                title={group.Name}
                description={group.MenuSpecialText}
                onPress={this.onTilePress}
              />
            </ListItem>
          )}
          ListHeaderComponent={this.renderListHeader()}
          ListEmptyComponent={this.renderEmpty()}
          refreshControl={
            <RefreshControl refreshing={dataRefreshing} onRefresh={refresh} color={Theme.colors.primary} />
          }
          showsVerticalScrollIndicator={false}
          scrollsToTop={scrollsToTop}
          contentContainerStyle={[styles.content, { paddingBottom: this.getBottomBarHeight() }]}
        />
        <ReloadCover />
      </RestaurantContent>
    );
  }

  private renderListHeader() {
    return (
      <>
        {this.renderGiftsSpacer()}
        {this.getAppConfig().useMenuFirst && (
          <TerminalSelector
            onMainScreen
            navigationService={this._navigationService}
            style={styles.destination}
          />
        )}
      </>
    );
  }

  private renderEmpty() {
    const { basic, menu } = Theme.dictionary;
    const { dataRefreshing, isLoaded, updateNomenclature: refresh } = this.props;
    if (dataRefreshing || !isLoaded) return null;
    return <ErrorScreen title={menu.noProducts} message={basic.tryAgain} onButtonPress={refresh} />;
  }
}

/** The categories of the menu. */
export const GroupsScreen = connect(inputs, actions)(Groups);

const { sizes } = Theme;

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: sizes.padding },
  destination: { marginHorizontal: sizes.padding, marginBottom: sizes.padding },
});
