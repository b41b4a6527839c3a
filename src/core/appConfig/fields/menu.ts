import { ClientSettings } from '../../../../client/settings';
import { asRecord, type UnknownRecord } from '../../outsideData';
import { setting } from '../setting';

/** Tags by which a restaurant steers the application; they say nothing to guests. */
const SERVICE_TAGS = ['hide_from_mobile_app', 'min_version'];

const resizeModes = ['cover', 'contain', 'stretch', 'center'] as const;

/** Cards of the combos that hold a product. */
function partOfComboSettings(value: unknown) {
  const sent = asRecord(value);
  return {
    resizeMode: resizeModes.find((mode) => mode === sent.resizeMode) ?? 'cover',
    cardWidth: setting.number(sent.cardWidth) ?? 140,
    imageWidth: setting.number(sent.imageWidth) ?? 140,
    imageStyle: setting.record(sent.imageStyle, (style) => style) ?? null,
  };
}

/** The menu and product cards. */
export const menuFields = (sent: UnknownRecord) => ({
  cityInHeader: setting.flag(sent.cityInHeader) || false,
  /** 1: one group a row. Others: half the size, above 1 two a row. */
  groupItemType: setting.number(sent.groupItemType) || ClientSettings.design.templates.groupList,
  groupItemCustomColors: setting.textColors(sent.groupItemCustomColors),
  hideGroupImageDescription: setting.flag(sent.hideGroupImageDescription) || false,
  hideSubgroupAll: setting.flag(sent.hideSubgroupAll),
  menuFiltersEnabled: setting.flag(sent.menuFiltersEnabled),
  /** Never offered as filters. */
  serviceTags: [...SERVICE_TAGS, ...(setting.texts(sent.serviceTags) ?? [])],
  subcategoriesTabColors: setting.textColors(sent.subcategoriesTabColors),
  stickerSize: setting.number(sent.stickerSize) ?? 24,
  discountAggregatorMessage: setting.text(sent.discountAggregatorMessage),
  bigImageProductCard: setting.flag(sent.bigImageProductCard),
  productTitleRowsFixedCount: setting.number(sent.productTitleRowsFixedCount),
  productDescriptionRowsFixedCount: setting.number(sent.productDescriptionRowsFixedCount),
  useSmallImageForProduct: setting.flag(sent.useSmallImageForProduct),
  /** Multiplies the widths at which pictures are asked for; false: 1. */
  imageQuality: setting.number(sent.imageQuality) || (false as const),
  hideProductDiscountBadge: setting.flag(sent.hideProductDiscountBadge),
  hideIngredientsDescriptionPriceInfo: setting.flag(sent.hideIngredientsDescriptionPriceInfo),
  /** A longer list of ingredients scrolls. */
  ingredientsDescriptionScrollableLimit: setting.number(sent.ingredientsDescriptionScrollableLimit) ?? 3,
  partOfComboSettings: partOfComboSettings(sent.partOfComboSettings),
  /** Combos say "from" and their price on the button. */
  useAssembleComboFrom: setting.flag(sent.useAssembleComboFrom),
  hideComboQuantity: setting.flag(sent.hideComboQuantity),
  /** The application opens on the menu. */
  useMenuFirst: setting.flag(sent.useMenuFirst),
  menuIconSushi: setting.flag(sent.menuIconSushi) || false,
});
