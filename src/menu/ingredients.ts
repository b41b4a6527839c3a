import { GUID_EMPTY } from '../core/globals';
import { toHundredths } from '../core/money';
import { byId } from './byId';
import type { PriceModifiedMap } from './discounts/types';
import { getProductMeasureString } from './measures';
import { getProductPrice } from './prices';
import type { ById, StoredProduct } from './types';

/** One product of a combo, with the option that is taken. */
export interface IngredientRow {
  id: string;
  name: string;
  /** The option's name, when there is one. */
  detailsName: string;
  stickerTags?: Readonly<Record<string, string>>;
  /** An address, or nothing. */
  image: string;
  weight?: string;
  description: string;
  price: number;
  /** It is also sold on its own. */
  canBeOpened: boolean;
  product: StoredProduct;
}

export interface IngredientsDetails {
  items: readonly IngredientRow[];
  /** Of the combo. */
  productPrice: number;
  /** Of the products on their own. Only when they cost more than the combo, like `economy`. */
  totalSum?: number;
  economy?: number;
}

export function ingredientsDetails(
  combo: StoredProduct,
  products: ById<StoredProduct>,
  priceModified: PriceModifiedMap,
): IngredientsDetails | null {
  if (!combo.IngredientsIDsWithOptionID) return null;
  const items = Object.entries(combo.IngredientsIDsWithOptionID).flatMap(([id, optionId]) => {
    const product = byId(products, id);
    return product
      ? ingredientRow(product, optionId === GUID_EMPTY ? undefined : byId(products, optionId))
      : [];
  });
  const { price: productPrice } = getProductPrice(priceModified, combo);
  const sum = items.every(({ price }) => price) ? items.reduce((total, { price }) => total + price, 0) : 0;
  const economy = productPrice ? toHundredths(sum - productPrice) : 0;
  return { items, productPrice, ...(economy > 0 && { totalSum: sum, economy }) };
}

function ingredientRow(product: StoredProduct, option?: StoredProduct): IngredientRow {
  const price = option?.Price || product.Price;
  return {
    id: product.ID,
    name: product.Name,
    detailsName: option?.Name || product.Name,
    stickerTags: product.Tags,
    image: product.GroupProductSmallImageURL?.Path ?? product.NormalImageURL.Path,
    weight: getProductMeasureString(option ?? product) || undefined,
    description: option?.Description || product.Description,
    price,
    canBeOpened: price > 0 && product.Active !== false,
    product,
  };
}
