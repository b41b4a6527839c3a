import { createSelector, weakMapMemoize } from 'reselect';
import { AppConfigService } from '../core/AppConfigService';
import type { RootState } from '../store/types';
import { Theme } from '../theme/Theme';
import { byId } from './byId';
import type { PriceModifiedMap, PriceStamp, PricesById, PriceTable } from './discounts/types';
import { filtersOfProducts } from './filters/filtering';
import type { GroupFilters } from './filters/types';
import { type IngredientsDetails, ingredientsDetails } from './ingredients';
import { type GroupProductsSection, groupSections } from './sections';
import type { StickerMap } from './stickers/types';
import type { ById, MenuCategory, StoredConstructor, StoredGroup, StoredProduct } from './types';

// Products

export const productsSelector = ({ data }: RootState): ById<StoredProduct> => data.products;

/**
 * The product as its own screens and sheets offer it. One that the restaurant has hidden is as good as gone, unless it
 * is sold for points.
 */
export function offeredProductSelector(
  { data }: RootState,
  id: string | null | undefined,
): StoredProduct | undefined {
  const product = byId(data.products, id);
  return product?.Active !== false || data.presents?.includes(product.ID) ? product : undefined;
}

/** What a link names: a product, or else the constructor with this id. */
export const productSelector = (
  state: RootState,
  id: string | null | undefined,
): StoredProduct | StoredConstructor | undefined =>
  byId(productsSelector(state), id) ? offeredProductSelector(state, id) : byId(state.data.constructors, id);

/** The menu is being read again after a change of terminal. */
export const blockNomenclatureSelector = ({ application }: RootState): boolean =>
  application.blockNomenclature;

const ingredientsOf = weakMapMemoize(ingredientsDetails);

/** What a combo is made of; null for any other product. */
export function getProductIngredientsDetails(state: RootState, id: string): IngredientsDetails | null {
  const product = byId(state.data.products, id);
  return product ? ingredientsOf(product, state.data.products, priceModifiedSelector(state)) : null;
}

// Groups

/** The top-level groups that the selected terminal serves, in the order of display. */
export const categoriesSelector = createSelector(
  [({ data }: RootState) => data.categories],
  (categories): readonly MenuCategory[] => categories.filter(({ DisabledOnTerminal }) => !DisabledOnTerminal),
);

export function groupSelector(state: RootState, id: string): MenuCategory | null;
export function groupSelector(state: RootState, id: string, subgroupId?: string): StoredGroup | null;
export function groupSelector(state: RootState, id: string, subgroupId?: string): StoredGroup | null {
  const group = categoriesSelector(state).find(({ ID }) => ID === id);
  return group?.ChildGroups.find(({ ID }) => ID === subgroupId) ?? group ?? null;
}

const noSections: readonly GroupProductsSection[] = [];
const sectionsOf = weakMapMemoize(groupSections);

/** The tabs of a category, with their products. */
export function groupProductsSelector(
  state: RootState,
  group: MenuCategory | string,
): readonly GroupProductsSection[] {
  const category = typeof group === 'string' ? groupSelector(state, group) : group;
  const { hideSubgroupAll } = AppConfigService.getInstance();
  return category ? sectionsOf(category, Theme.dictionary.product.all, Boolean(hideSubgroupAll)) : noSections;
}

export const stickersSelector = ({ stickers }: RootState): StickerMap | null => stickers.stickers;

const noFilters: GroupFilters = { stickers: [], filters: [] };
const filtersOf = weakMapMemoize(filtersOfProducts);

/** What the category can be filtered by: the same on all of its tabs. Nothing until the stickers are there. */
export function groupFiltersSelector(state: RootState, id: string): GroupFilters {
  const group = groupSelector(state, id);
  const stickers = stickersSelector(state);
  if (!group || !stickers) return noFilters;
  return filtersOf(group.ChildProducts, stickers, AppConfigService.getInstance().serviceTags);
}

// Favourites

export const favoriteProductsSelector = ({ data }: RootState): readonly string[] => data.favoriteProducts;

export const favoriteProductsCountSelector = (state: RootState): number =>
  favoriteProductsSelector(state).length;

export const favoritesLoadingSelector = ({ data }: RootState): boolean => data.favoritesLoading;

// Menu discounts

const pricesOf = (tables: Readonly<Record<string, PriceTable>>): PriceModifiedMap =>
  Object.fromEntries(Object.entries(tables).map(([id, { prices }]) => [id, prices]));

export const priceModifiedSelector = createSelector(
  [({ menuDiscount }: RootState) => menuDiscount.priceModified],
  pricesOf,
);

export const favoritesPriceModifiedSelector = ({ menuDiscount }: RootState): PriceStamp =>
  menuDiscount.favoritesModified;

const pricesWithinProducts = createSelector(
  [({ menuDiscount }: RootState) => menuDiscount.productsPriceModified],
  pricesOf,
);

/** Prices within single products, or within the product named. */
export function productsPriceModifiedSelector(state: RootState): Readonly<Record<string, PricesById>>;
export function productsPriceModifiedSelector(state: RootState, id: string): PricesById | undefined;
export function productsPriceModifiedSelector(state: RootState, id?: string) {
  const prices = pricesWithinProducts(state);
  return id === undefined ? prices : byId(prices, id);
}

// Promotions

/** The promotions that run now, the lightest first. */
const sortedActionsSelector = createSelector([({ data }: RootState) => data.actions], (actions) =>
  [...actions].sort((a, b) => a.Weight - b.Weight),
);

export const allActionsSelector = createSelector([sortedActionsSelector], (actions) =>
  actions.filter(({ EnableShowActionOnlyAsBanner }) => !EnableShowActionOnlyAsBanner),
);

export const stockDetailsSelector = (state: RootState, id: string) =>
  sortedActionsSelector(state).find(({ ID }) => ID === id) ?? null;

/** The banners of the home screen. */
export const actionsOnMainSelector = createSelector([({ data }: RootState) => data.banners], (banners) =>
  banners.filter(({ IsShownAtMain }) => IsShownAtMain),
);

/** Something is sold for points. */
export const showPointProductsButtonSelector = ({ data }: RootState): boolean =>
  (data.presents ?? []).length > 0;
