import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { addToCartInProgressSelector } from '../../cart/selectors';
import type { StoredProduct } from '../../menu/types';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { isProductInvalidForDeliveryAndPickup } from '../availability';
import { ProductPriceButton } from '../ProductPriceButton';

interface BuyButtonProps {
  product: StoredProduct;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Waits for the cart after its own press only. Nothing for a product that is neither delivered nor picked up. */
export function BuyButton({ product, onPress, style }: BuyButtonProps) {
  const [isPressed, setIsPressed] = useState(false);
  const loading = useAppSelector((state) => isPressed && addToCartInProgressSelector(state));
  // The press is over when the cart has answered.
  useEffect(() => (loading ? () => setIsPressed(false) : undefined), [loading]);

  if (isProductInvalidForDeliveryAndPickup(product)) return null;
  return (
    <ProductPriceButton
      label={Theme.dictionary.product.addToCart}
      loading={loading}
      onPress={() => {
        setIsPressed(true);
        onPress();
      }}
      style={style}
    />
  );
}
