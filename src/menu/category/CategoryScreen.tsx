import type { ReactNode } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { connect } from 'react-redux';
import { addProductToCart } from '../../cart/thunks';
import type { NavigationObject, RouteParams } from '../../navigation/routeParams';
import { scrollsToTop } from '../../platform/scrollsToTop';
import { openProduct } from '../../product/opening';
import { setCurrentMenuGroupId } from '../../store/application/actions';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { later } from '../../ui/later';
import { EmptyList } from '../../ui/lists/EmptyList';
import type { ScreenActions } from '../../ui/screens/ApplicationScreen';
import { showComponentBottomSheet } from '../../ui/sheets/listSheet';
import { BaseInfoComponent } from '../../ui/widgets/BaseInfoComponent';
import { BaseMenuScreen, type MenuScreenProps, menuScreenInputs } from '../BaseMenuScreen';
import { checkGroupMenuDiscount } from '../discounts/actions';
import { ActiveFilters } from '../filters/ActiveFilters';
import { filterProducts } from '../filters/filtering';
import type { FilterItem } from '../filters/types';
import { ReloadCover } from '../ReloadCover';
import { groupProductsSelector, groupSelector } from '../selectors';
import type { Sticker } from '../stickers/Sticker';
import { GroupsScreenToolbarIcons } from '../toolbar/GroupsScreenToolbarIcons';
import type { StoredProduct } from '../types';
import { CategoryProduct } from './CategoryProduct';
import { SubgroupsTabs } from './SubgroupsTabs';

interface CategoryProps {
  navigation: NavigationObject;
  route: { readonly name: string; readonly params: RouteParams['Group'] };
}

const CategoryFilter = later(() => import('../filters/CategoryFilter'), 'CategoryFilter');

const inputs = (state: RootState, { route }: CategoryProps) => ({
  ...menuScreenInputs(state),
  group: groupSelector(state, route.params.id),
  products: groupProductsSelector(state, route.params.id),
  dataLoading: state.data.dataLoading,
});

const actions = { addProductToCart, checkGroupMenuDiscount, setCurrentMenuGroupId };

type Props = MenuScreenProps & CategoryProps & ReturnType<typeof inputs> & ScreenActions<typeof actions>;

interface State {
  /** The tab whose products are shown. */
  subgroup: number;
  selectedStickers: readonly Sticker[];
  selectedTags: readonly FilterItem[];
}

/** In ms. What a link's tab opens comes on top of a screen that the guest has seen. */
const LINKED_TAB_DELAY = 100;

class Category extends BaseMenuScreen<Props, State> {
  override showGiftsIndicator = true;
  override categoryScreen = true;
  override state: State = { subgroup: this.linkedSubgroup(), selectedStickers: [], selectedTags: [] };

  private linkedTab?: ReturnType<typeof setTimeout>;

  override screenDidMount(): void {
    const { group, navigation, route } = this.props;
    this._navigationService.setScreenOptions({
      title: group?.Name ?? '',
      headerShadowVisible: false,
      headerRight: () => (
        <GroupsScreenToolbarIcons
          navigation={navigation}
          groupId={route.params.id}
          showFilter={this.getAppConfig().menuFiltersEnabled}
          onFilterPress={this.openFilter}
        />
      ),
    });
    if (group) this.getAnalyticsService().onScreenOpened(group.Name);
    this.openLinkedTab();
  }

  override screenDidAppear(): void {
    const { checkGroupMenuDiscount: check, group, setCurrentMenuGroupId: setCurrent } = this.props;
    if (!group) return;
    // The guest may have come by a link, past the list of categories.
    setCurrent(group.ID);
    check(group.ID);
  }

  override screenDidUpdate({ route }: Readonly<Props>): void {
    // Another link to the category that the guest is in.
    if (route.params === this.props.route.params) return;
    this.setState({ subgroup: this.linkedSubgroup() });
    this.openLinkedTab();
  }

  override screenWillUnmount(): void {
    clearTimeout(this.linkedTab);
  }

  /** The place of the subgroup that the screen was opened for. */
  private linkedSubgroup(): number {
    const { products, route } = this.props;
    return Math.max(
      0,
      products.findIndex(({ group }) => group.id === route.params.subgroupId),
    );
  }

  private openLinkedTab(): void {
    clearTimeout(this.linkedTab);
    const index = this.linkedSubgroup();
    if (index > 0) this.linkedTab = setTimeout(() => this.openTab(index), LINKED_TAB_DELAY);
  }

  private openTab(subgroup: number): void {
    const { group: category, products } = this.props;
    const { constructors, group } = products[subgroup] ?? {};
    if (category && group?.isConstructor && group.isBigConstructor) {
      this.openConstructor(constructors?.[0], category.ID, category.Name);
    } else {
      this.setState({ subgroup });
    }
  }

  private readonly onTabPress = (index: number): void => {
    if (index !== this.state.subgroup) this.openTab(index);
  };

  /** However the guest leaves the sheet, what he has chosen there holds. */
  private readonly openFilter = (): void =>
    showComponentBottomSheet(this._navigationService, CategoryFilter, {
      groupId: this.props.route.params.id,
      selectedStickers: this.state.selectedStickers,
      selectedTags: this.state.selectedTags,
      closeButton: Theme.dictionary.basic.apply,
      useDefaultScroll: true,
      onClose: (selectedStickers, selectedTags) => this.setState({ selectedStickers, selectedTags }),
    });

  private readonly onIngredientProductPress = (product: StoredProduct): void => {
    openProduct(this._navigationService, product.ID, { product });
  };

  override renderScreen(): ReactNode {
    const { dataLoading, products: sections } = this.props;
    const { selectedStickers, selectedTags } = this.state;
    // A new menu may have fewer of them.
    const activeTab = this.state.subgroup < sections.length ? this.state.subgroup : 0;
    const section = sections[activeTab];
    if (!section) return null;
    return (
      <>
        {this.renderGiftsSpacer()}
        <SubgroupsTabs groupProducts={sections} activeTab={activeTab} onTabPress={this.onTabPress} />
        <FlatList
          // Each tab has a list of its own, which begins at its top.
          key={section.group.id}
          data={filterProducts(
            section.products.filter(({ Active }) => Active),
            selectedStickers,
            selectedTags,
          )}
          keyExtractor={({ ID }) => ID}
          renderItem={this.renderProduct}
          ListHeaderComponent={this.renderListHeader(section.group.message ?? sections[0]?.group.message)}
          ListEmptyComponent={this.renderEmpty()}
          showsVerticalScrollIndicator={false}
          scrollsToTop={scrollsToTop}
          contentContainerStyle={styles.list}
        />
        <ReloadCover isLoading={dataLoading} />
      </>
    );
  }

  private readonly renderProduct = ({ item, index }: { item: StoredProduct; index: number }) => (
    <CategoryProduct
      product={item}
      index={index}
      onProductPress={this.onProductPress}
      onBuyPress={this.onBuyPress}
      onIngredientProductPress={this.onIngredientProductPress}
    />
  );

  private renderListHeader(message: string | undefined) {
    const { selectedStickers, selectedTags } = this.state;
    return (
      <>
        {message && <BaseInfoComponent text={message} iconName="ios-warning" style={styles.message} />}
        <ActiveFilters
          selectedStickers={selectedStickers}
          selectedTags={selectedTags}
          onStickerPress={(sticker) =>
            this.setState({ selectedStickers: without(selectedStickers, sticker) })
          }
          onTagPress={(tag) => this.setState({ selectedTags: without(selectedTags, tag) })}
        />
      </>
    );
  }

  private renderEmpty() {
    const { selectedStickers, selectedTags } = this.state;
    const { filterProductsNotFound, productsNotFound } = Theme.dictionary.menu;
    const isFiltered = selectedStickers.length > 0 || selectedTags.length > 0;
    return <EmptyList text={isFiltered ? filterProductsNotFound : productsNotFound} style={styles.empty} />;
  }
}

const without = <T,>(list: readonly T[], item: T): readonly T[] => list.filter((other) => other !== item);

/** A category, one of its subgroups at a time. */
export const CategoryScreen = connect(inputs, actions)(Category);

const { sizes } = Theme;

const styles = StyleSheet.create({
  list: { flexGrow: 1, padding: sizes.padding },
  message: { marginBottom: sizes.padding },
  empty: { paddingHorizontal: '20%' },
});
