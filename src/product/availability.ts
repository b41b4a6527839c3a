import type { StoredProduct } from '../menu/types';

type OrderTypes = Partial<Pick<StoredProduct, 'CanOrderWithDelivery' | 'CanOrderWithPickup'>>;

/** There is no way to order the product. It can still be looked at. */
export const isProductInvalidForDeliveryAndPickup = (product?: OrderTypes | null): boolean =>
  !product?.CanOrderWithDelivery && !product?.CanOrderWithPickup;
