import type { StyleProp, ViewStyle } from 'react-native';
import { addToCartInProgressSelector } from '../../cart/selectors';
import type { StoredProduct } from '../../menu/types';
import { useAppSelector, useSettings } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { isProductInvalidForDeliveryAndPickup } from '../availability';
import { ProductPriceButton } from '../ProductPriceButton';

interface BuyButtonProps {
  product: StoredProduct;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Waits while its product is on its way into the cart. Nothing for one that is neither delivered nor picked up. */
export function BuyButton({ product, onPress, style }: BuyButtonProps) {
  useSettings();
  const loading = useAppSelector((state) => addToCartInProgressSelector(state, product.ID));
  if (isProductInvalidForDeliveryAndPickup(product)) return null;
  return (
    <ProductPriceButton
      label={Theme.dictionary.product.addToCart}
      loading={loading}
      onPress={onPress}
      style={style}
    />
  );
}
