import { byId } from '../../menu/byId';
import { getGiftProduct, getOptionName, isInStock } from '../../menu/options';
import type { ById, StoredProduct } from '../../menu/types';
import type { RangedGift } from './types';

/** A gift as guests see it. */
export interface GiftProduct {
  name: string;
  description: string;
  /** An address; empty where there is no picture. */
  image: string;
  isAvailable: boolean;
}

/** Nothing for a gift that isn't on the menu. */
export function describeGift(products: ById<StoredProduct>, gift: RangedGift): GiftProduct | undefined {
  const record = getGiftProduct(products, gift);
  if (!record) return undefined;
  if (!('Product' in record)) {
    return {
      name: record.Name,
      description: record.Description,
      image: record.NormalImageURL.Path,
      isAvailable: isOnSale(record),
    };
  }
  const dish = byId(products, gift.GiftBaseProductID);
  if (!dish) return undefined;
  const option = getOptionName(record);
  return {
    name: option ? `${dish.Name} (${option})` : dish.Name,
    description: dish.Description,
    image: record.Product.NormalImageURL?.Path || dish.NormalImageURL.Path,
    isAvailable: [dish, record, record.Product].every(isOnSale),
  };
}

const isOnSale = (record: Partial<StoredProduct>): boolean => record.Active !== false && isInStock(record);
