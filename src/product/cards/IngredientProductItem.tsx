import { memo } from 'react';
import type { StoredProduct } from '../../menu/types';
import { isProductInvalidForDeliveryAndPickup } from '../availability';
import { ProductWithIngredientsDescription } from '../ingredients/ProductWithIngredientsDescription';
import { ProductCard, type ProductItemProps } from './ProductItem';
import { LargeProductCard } from './ProductItemLarge';

export interface IngredientProductItemProps extends ProductItemProps {
  /** Opens one of the products that the combo is made of. */
  onIngredientProductPress: (product: StoredProduct) => void;
}

const ingredients = ({ product, onBuyPress, onIngredientProductPress }: IngredientProductItemProps) => (
  <ProductWithIngredientsDescription
    productId={product.ID}
    openIngredientProduct={onIngredientProductPress}
    onAddToCartPress={
      isProductInvalidForDeliveryAndPickup(product) ? undefined : () => onBuyPress?.(product, 1)
    }
  />
);

/** The card of a combo, which names what is in it. */
export const IngredientProductItem = memo(function IngredientProductItem(props: IngredientProductItemProps) {
  return <ProductCard {...props} description={ingredients(props)} />;
});

/** The same with a wide picture. */
export const IngredientLargeProductItem = memo(function IngredientLargeProductItem(
  props: IngredientProductItemProps,
) {
  return <LargeProductCard {...props} description={ingredients(props)} />;
});
