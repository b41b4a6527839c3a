import { isProductInStock } from '../menu/options';
import type { StoredProduct } from '../menu/types';
import { Theme } from '../theme/Theme';

type OrderTypes = Partial<Pick<StoredProduct, 'CanOrderWithDelivery' | 'CanOrderWithPickup'>>;

/** There is no way to order the product. It can still be looked at. */
export const isProductInvalidForDeliveryAndPickup = (product?: OrderTypes | null): boolean =>
  !product?.CanOrderWithDelivery && !product?.CanOrderWithPickup;

/** For the buttons that order a dish. Where it can't be had, they say so. */
export function orderButton(...dish: Parameters<typeof isProductInStock>) {
  const { menu, product } = Theme.dictionary;
  return isProductInStock(...dish)
    ? { label: product.addToCart, disabled: false }
    : { label: menu.inStopList, disabled: true };
}
