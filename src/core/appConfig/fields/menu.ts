import { ClientSettings } from '../../../../client/settings';
import type { UnknownRecord } from '../../outsideData';
import { flag, number, record, text, textColors, texts } from './values';

/** Tags by which a restaurant steers the application; they say nothing to guests. */
const SERVICE_TAGS = ['hide_from_mobile_app', 'min_version'];

const resizeModes = ['cover', 'contain', 'stretch', 'center'] as const;

/** Cards of the combos that hold a product. */
function partOfComboSettings(value: unknown) {
  const sent = record(value, (fields) => fields);
  return {
    resizeMode: resizeModes.find((mode) => mode === sent?.resizeMode) ?? 'cover',
    cardWidth: number(sent?.cardWidth) ?? 140,
    imageWidth: number(sent?.imageWidth) ?? 140,
    imageStyle: record(sent?.imageStyle, (style) => style) ?? null,
  };
}

/** The menu and product cards. */
export const menuFields = (sent: UnknownRecord) => ({
  /** No server setting turns this on. */
  singlePageMenu: false,
  cityInHeader: flag(sent.cityInHeader) || false,
  /** 1: one group a row. Others: half the size, above 1 two a row. */
  groupItemType: number(sent.groupItemType) || ClientSettings.design.templates.groupList,
  groupItemCustomColors: textColors(sent.groupItemCustomColors),
  hideGroupImageDescription: flag(sent.hideGroupImageDescription) || false,
  hideSubgroupAll: flag(sent.hideSubgroupAll),
  menuFiltersEnabled: flag(sent.menuFiltersEnabled),
  /** Never offered as filters. */
  serviceTags: [...SERVICE_TAGS, ...(texts(sent.serviceTags) ?? [])],
  subcategoriesTabColors: textColors(sent.subcategoriesTabColors),
  stickerSize: number(sent.stickerSize) ?? 24,
  discountAggregatorMessage: text(sent.discountAggregatorMessage),
  bigImageProductCard: flag(sent.bigImageProductCard),
  productTitleRowsFixedCount: number(sent.productTitleRowsFixedCount),
  productDescriptionRowsFixedCount: number(sent.productDescriptionRowsFixedCount),
  useSmallImageForProduct: flag(sent.useSmallImageForProduct),
  /** Multiplies the widths at which pictures are asked for; false: 1. */
  imageQuality: number(sent.imageQuality) || (false as const),
  hideProductDiscountBadge: flag(sent.hideProductDiscountBadge),
  /** No server setting turns this off. */
  hideMacrosPerWeight: true,
  hideIngredientsDescriptionPriceInfo: flag(sent.hideIngredientsDescriptionPriceInfo),
  /** A longer list of ingredients scrolls. */
  ingredientsDescriptionScrollableLimit: number(sent.ingredientsDescriptionScrollableLimit) ?? 3,
  customModifiersButtonName: text(sent.customModifiersButtonName) || (false as const),
  customAddIngredientsMessage: text(sent.customAddIngredientsMessage) || (false as const),
  forceRelatedOptions: flag(sent.forceRelatedOptions),
  partOfComboSettings: partOfComboSettings(sent.partOfComboSettings),
  /** Combos say "from" and their price on the button. */
  useAssembleComboFrom: flag(sent.useAssembleComboFrom),
  hideComboQuantity: flag(sent.hideComboQuantity),
  /** The application opens on the menu. */
  useMenuFirst: flag(sent.useMenuFirst),
  menuIconSushi: flag(sent.menuIconSushi) || false,
});
