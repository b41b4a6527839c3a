/*
 * Translates the sheet's price for PriceButton, which takes the full price first: price 300 with
 * oldPrice 400 becomes price 400 and discountPrice 300, while an oldPrice of null leaves 300 alone
 * with no discount.
 */
import type { ProductPrice } from '../../menu/prices';
import { PriceButton } from '../../ui/buttons/PriceButton';

interface SheetPriceButtonProps {
  label: string;
  price: ProductPrice;
  isAdding: boolean;
  addToCart: () => void;
  disabled?: boolean;
}

/** Puts the dish into the cart as it has been put together. */
export const SheetPriceButton = ({
  label,
  price: { price, oldPrice, currency },
  isAdding,
  addToCart,
  disabled,
}: SheetPriceButtonProps) => (
  <PriceButton
    label={label}
    price={oldPrice ?? price}
    discountPrice={oldPrice === null ? undefined : price}
    currency={currency}
    loading={isAdding}
    disabled={disabled}
    onPress={addToCart}
  />
);
