import type { ComponentType } from 'react';
import type { OfferCategory } from '../../cart/types';
import type { RelatedOptionGroup } from '../../menu/options';
import type { StoredOption, StoredProduct } from '../../menu/types';
import type { PickedProduct, SheetCallbacks } from '../../navigation/ApplicationNavigationService';
import { OptionDiscountPrice } from '../../product/prices/ProductDiscountPrice';
import { PlainNotice, PlainSheet } from './PlainScreen';

interface BuySheetProps extends SheetCallbacks {
  title?: string;
  product: StoredProduct;
  addProductToCart: (picked: PickedProduct) => void;
  useAddToCartButton: boolean;
}

interface FeatureSheets {
  /** The variants of an offer. */
  OfferChooseBottomSheet: ComponentType<{ title: string; category: OfferCategory; fixed: boolean }>;
  RelatedOptionSelect: ComponentType<
    BuySheetProps & { showOptions: boolean; relatedOptions?: readonly RelatedOptionGroup[] | false | null }
  >;
  SingleOptionModifiersSelect: ComponentType<BuySheetProps & { option: StoredOption }>;
  /** Options and modifiers together. A whole sheet; the others are the content of one. */
  CustomBottomSheet: ComponentType<Record<string, unknown>>;
  OptionDiscountPrice: ComponentType<{
    product: StoredOption['Product'];
    baseProduct: StoredProduct;
    points: boolean;
  }>;
}

/** What features draw in the sheets that any screen can open. A feature puts its own component in its line. */
export const sheets: FeatureSheets = {
  OfferChooseBottomSheet: PlainNotice,
  RelatedOptionSelect: PlainNotice,
  SingleOptionModifiersSelect: PlainNotice,
  CustomBottomSheet: PlainSheet,
  OptionDiscountPrice,
};
