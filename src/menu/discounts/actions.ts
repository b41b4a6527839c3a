import type { AppAction } from '../../store/types';
import type { StoredProduct } from '../types';
import type { DishPrices, PriceStamp, PriceTable } from './types';

/** What a question for a product's prices needs of it. */
export type PricedProduct = Pick<StoredProduct, 'ID' | 'HasModifiers' | 'Slots' | 'priceModifiedGroupId'>;

export type MenuDiscountAction =
  | { type: 'GET_GROUP_MENU_DISCOUNT'; payload: string | null | undefined }
  | { type: 'GET_PRODUCT_MENU_DISCOUNT'; payload: PricedProduct }
  | { type: 'SET_GROUP_MENU_DISCOUNT'; payload: { groupId: string; groupModifiedPrices: PriceTable } }
  | { type: 'DROP_MENU_DISCOUNTS'; payload: readonly string[] }
  | { type: 'SET_DISHES_MENU_DISCOUNT'; payload: DishPrices; versionHash?: string }
  | ({ type: 'SET_FAVORITES_MENU_DISCOUNT'; payload: DishPrices } & PriceStamp)
  | { type: 'SET_PRODUCT_MENU_DISCOUNT'; payload: Readonly<Record<string, PriceTable | undefined>> };

/** Asks for the prices of a top-level group, unless those in the store still hold. */
export const checkGroupMenuDiscount = (groupId?: string | null): AppAction => ({
  type: 'GET_GROUP_MENU_DISCOUNT',
  payload: groupId,
});

/** Asks for the prices of the product's modifiers and slots. */
export const checkProductMenuDiscount = (product: PricedProduct): AppAction => ({
  type: 'GET_PRODUCT_MENU_DISCOUNT',
  payload: product,
});

declare module '../../store/types' {
  interface FeatureActions {
    menuDiscount: MenuDiscountAction;
  }
}
