import type { ProductPrice } from '../../menu/prices';
import { Theme } from '../../theme/Theme';
import { PriceButton } from '../../ui/buttons/PriceButton';

interface SheetPriceButtonProps {
  price: ProductPrice;
  isAdding: boolean;
  addToCart: () => void;
  disabled?: boolean;
}

/** Puts the dish into the cart as it has been put together. */
export const SheetPriceButton = ({
  price: { price, oldPrice, currency },
  isAdding,
  addToCart,
  disabled,
}: SheetPriceButtonProps) => (
  <PriceButton
    label={Theme.dictionary.product.addToCart}
    price={oldPrice ?? price}
    discountPrice={oldPrice === null ? undefined : price}
    currency={currency}
    loading={isAdding}
    disabled={disabled}
    onPress={addToCart}
  />
);
